import { groupBy } from './groups';

export interface Department {
  id?: string | null;
  name?: string | null;
  /** Null for a top department. */
  parent_id?: string | null;
}

export interface DepartmentTreeNode {
  id: string;
  name: string | null | undefined;
  /** Only where there are any. */
  children?: DepartmentTreeNode[];
}

type DepartmentList = readonly (Department | null)[] | null;

/** The nested options of department pickers: the departments below `parentId`, by default the whole company. */
export function buildTree(
  departments: DepartmentList = [],
  parentId: string | null = null,
): DepartmentTreeNode[] {
  const childrenOf = groupBy(departments ?? [], (department) => department?.parent_id ?? null);
  const visited = new Set([parentId]);

  function nodesBelow(id: string | null): DepartmentTreeNode[] {
    return (childrenOf.get(id) ?? []).flatMap((department) => {
      // A department below itself would never end.
      if (!department?.id || visited.has(department.id)) return [];
      visited.add(department.id);

      const children = nodesBelow(department.id);
      const node = { id: department.id, name: department.name };
      return [children.length > 0 ? { ...node, children } : node];
    });
  }

  return nodesBelow(parentId);
}

const idsOf = (nodes: readonly DepartmentTreeNode[]): string[] =>
  nodes.flatMap(({ id, children = [] }) => [id, ...idsOf(children)]);

/** The department and all below it. */
export const getAllChildDepartmentIds = (departments: DepartmentList | undefined, id: string) => [
  id,
  ...idsOf(buildTree(departments, id)),
];

export const getAllChildDepartmentIdsFromMultipleDepartments = (
  ids: readonly string[] | null | undefined,
  departments?: DepartmentList,
) => (ids ?? []).flatMap((id) => getAllChildDepartmentIds(departments, id));
