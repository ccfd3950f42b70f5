import { QuentaModule } from '../../../config/quentaModule';
import { EFilterType } from '../../../state/enums';
import type { FilterItem } from '../../../state/listingParams';
import { logFailure } from '../../../telemetry/logFailure';
import { ELogsPhase } from '../../../telemetry/logNames';
import { logDDInfo } from '../../../telemetry/logs';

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
