namespace Vexils.World.Foundation.Geometry;

/// <summary>Finds the lightest set of edges that joins all nodes of a small graph.</summary>
public sealed class GraphHelper
{
    private readonly List<Node> graph = [];
    private Node[] tree = [];

    public int AddNode()
    {
        graph.Add(new Node(graph.Count));
        return graph.Count - 1;
    }

    public void SetAdjacency(int node1, int node2, float weight)
    {
        graph[node1].Edges.Add((graph[node2], weight));
        graph[node2].Edges.Add((graph[node1], weight));
    }

    /// <summary>Grows the tree from node 0, always by the lightest edge that leaves it.</summary>
    public void MST()
    {
        graph[0].Key = 0;
        Node[] queue = [.. graph];
        BuildHeap(queue);
        for (int waiting = queue.Length; waiting > 0; waiting--)
            Join(ExtractMin(queue.AsSpan(0, waiting)));

        graph[0].Parent = -1;
        tree = [.. graph];
        for (int i = 0; i < tree.Length - 1; i++)
        {
            for (int k = i + 1; k < tree.Length; k++)
            {
                if (tree[i].Parent >= tree[k].Parent && tree[i].Key > tree[k].Key)
                    (tree[i], tree[k]) = (tree[k], tree[i]);
            }
        }
    }

    /// <summary>Every node with its parent in the tree; the root comes first and has -1.</summary>
    public List<KeyValuePair<int, int>> GetResult() =>
        [.. tree.Select(node => KeyValuePair.Create(node.Id, node.Parent))];

    private static void Join(Node node)
    {
        node.Joined = true;
        foreach ((Node neighbour, float weight) in node.Edges)
        {
            if (!neighbour.Joined && weight < neighbour.Key)
            {
                neighbour.Parent = node.Id;
                neighbour.Key = weight;
            }
        }
    }

    /// <summary>Moves the lightest node to the end. The heap sort decides between equally light edges.</summary>
    private static Node ExtractMin(Span<Node> nodes)
    {
        BuildHeap(nodes);
        for (int last = nodes.Length - 1; last > 0; last--)
        {
            (nodes[0], nodes[last]) = (nodes[last], nodes[0]);
            SiftDown(nodes[..last], 0);
        }

        (nodes[0], nodes[^1]) = (nodes[^1], nodes[0]);
        return nodes[^1];
    }

    private static void BuildHeap(Span<Node> heap)
    {
        for (int i = heap.Length / 2; i >= 0; i--)
            SiftDown(heap, i);
    }

    private static void SiftDown(Span<Node> heap, int parent)
    {
        int heaviest = parent;
        for (int child = 2 * parent + 1; child <= 2 * parent + 2 && child < heap.Length; child++)
            heaviest = heap[child].Key > heap[heaviest].Key ? child : heaviest;

        if (heaviest != parent)
        {
            (heap[parent], heap[heaviest]) = (heap[heaviest], heap[parent]);
            SiftDown(heap, heaviest);
        }
    }

    private sealed class Node(int id)
    {
        public int Id => id;
        public List<(Node Neighbour, float Weight)> Edges { get; } = [];

        /// <summary>The weight of the lightest known edge to the tree.</summary>
        public float Key { get; set; } = float.MaxValue;
        public int Parent { get; set; }
        public bool Joined { get; set; }
    }
}
