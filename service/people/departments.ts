/*
 * Climbs from a department through its parents, nearest first, until an id is missing or unknown.
 */
import type { Company } from '../company';

/** A department and those above it. */
export function departmentsAbove(company: Company, id: string | undefined): string[] {
  const department = company.departments.find((known) => known.id === id);
  return department ? [department.id, ...departmentsAbove(company, department.parentId)] : [];
}
