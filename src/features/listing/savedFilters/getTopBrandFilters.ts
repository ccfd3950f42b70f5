import { EFilterType } from '../../../base/enums';
import { logFailure } from '../../../base/logs/logFailure';
import { ELogsPhase } from '../../../base/logs/logNames';
import { logDDInfo } from '../../../base/logs/logs';
import { QuentaModule } from '../../../base/quenta/quentaModule';
import type { FilterItem } from '../../../data/catalogue/listingParams';

/** The designers that the home page recommends; none when it has no such row. */
export const getTopBrandFilters = async (): Promise<FilterItem[]> => {
  try {
    const brands = await QuentaModule.getTopBrands();
    if (!brands?.length) {
      logDDInfo('Failed to retrieve topBrands', { phase: ELogsPhase.PLP_FILTERS });
    }
    return (brands ?? []).map(({ id, name }) => ({ id, type: EFilterType.BRANDS, title: name }));
  } catch (error) {
    logFailure('Error retrieving topBrands', error, { phase: ELogsPhase.PLP_FILTERS });
    return [];
  }
};
