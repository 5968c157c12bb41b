namespace Vexils.World.Items.Registry;

public sealed partial class ItemManager
{
    public void Serialize(SaveArchive archive)
    {
        if (archive.IsReading)
        {
            var loaded = archive.OwnedList<Item>(null).ToDictionary(item => item.id);
            lock (itemSync)
                itemsList = loaded;

            return;
        }

        ReportChangesDuringLastSave();
        archive.OwnedList(AllItems());
    }

    private void ReportChangesDuringLastSave()
    {
        if (addInitialStack is not null || removeInitialStack is not null)
        {
            Log.Error(LogCategoryType.BinSaveManager,
                "Warning collectionModified. Add:{0}||Remove:{1}", addInitialStack, removeInitialStack);
            addInitialStack = removeInitialStack = null;
        }
    }
}
