import { errorSummary } from '../../base/logs/errorText';
import { logFailure } from '../../base/logs/logFailure';
import { ELogsEndpoint, ELogsPhase } from '../../base/logs/logNames';
import type { GetFacetsQuery } from '../../data/catalogue/generated';
import type { RawMetadata } from '../../platform/catalogueMetadata/contract';

/** The values that products can be filtered by, for each kind of filter. */
export type Facets = Partial<NonNullable<NonNullable<GetFacetsQuery['getFacets']>['metadata']>>;

/** The keys are those that `genderToString` returns. */
export type DepartmentFacets = { readonly [department: string]: Facets | undefined };

type FacetAnswer = { data: { getFilters?: { metadata?: Facets | null } | null } };

const parseFacets = (text: string): Facets | undefined => {
  const { data }: FacetAnswer = JSON.parse(text);
  return data.getFilters?.metadata ?? undefined;
};

/** If the text of a department can't be parsed, this department and those after it are left out. */
export const parseRawMetadata = (raw: RawMetadata): DepartmentFacets => {
  const facets: Record<string, Facets | undefined> = {};
  try {
    for (const department of ['men', 'women', 'everythingElse'] as const) {
      facets[department] = parseFacets(raw[department]);
    }
  } catch (error) {
    const errorType = errorSummary(error);
    logFailure(`Cannot parse facets ${errorType}`, error, {
      level: 'warn',
      phase: ELogsPhase.INITIALIZATION,
      endpoint: ELogsEndpoint.AG_HALCYRA,
      errorType,
    });
  }
  return facets;
};
