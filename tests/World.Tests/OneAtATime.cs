// There is one galaxy a process.
[assembly: CollectionBehavior(CollectionBehavior.CollectionPerAssembly)]
