import { useEffect, useEffectEvent, useReducer } from 'react';

import type { HomeWidget } from '../../base/quenta/homePageResponse';
import { quentaEventEmitter, QuentaEvents } from '../../base/quenta/quentaEvents';
import { QuentaModule } from '../../base/quenta/quentaModule';
import { useAutoRetry } from '../../base/useAutoRetry';
import { useWhenConnected } from '../../base/useConnection';
import { useMaintenance } from '../../config/maintenance';
import { useCustomerChangeCount } from '../../data/operationFactory';
import { useLanguage } from '../../i18n/useLanguage';
import { clock } from '../../platform/clock';
import { useCountry } from '../../state/country';
import { useDelayedLoading } from '../../ui/feedback/useDelayedLoading';
import {
  createHomePage,
  type HomePageEvent,
  type HomeVisitor,
  isMaintenanceFailure,
  isOutdated,
  isRefreshing,
  homePageReducer,
  readHomeWidgets,
  widgetsFor,
} from './homePage';

const LONGEST_WAIT = 15_000;

const toEvent = (
  widgets: readonly HomeWidget[] | undefined,
  visitor: HomeVisitor,
): HomePageEvent =>
  widgets
    ? {
        type: 'pageArrived',
        widgets: readHomeWidgets(widgets),
        now: clock.now(),
        visitor,
      }
    : { type: 'nothingArrived' };

const toFailure = (failure: unknown): HomePageEvent => ({
  type: isMaintenanceFailure(failure) ? 'maintenanceMet' : 'nothingArrived',
});

/**
 * The home page that the native shell delivers, and `refresh`, which requests a new one. `onFirstWidgets` is
 * called before the first page is rendered.
 */
export const useHomePage = (
  isConnected: boolean | undefined,
  onFirstWidgets?: (widgets: readonly HomeWidget[]) => void,
) => {
  const { isMaintenanceActive, triggerMaintenanceCheck } = useMaintenance();
  const { country } = useCountry();
  const { language } = useLanguage();
  const visitor = { customerChanges: useCustomerChangeCount(), country, language };
  const [page, dispatch] = useReducer(homePageReducer, isMaintenanceActive, createHomePage);

  const take = (event: HomePageEvent) => {
    if (event.type === 'pageArrived' && !page.widgets) onFirstWidgets?.(event.widgets);
    dispatch(event);
  };
  const refresh = () => {
    dispatch({ type: 'refreshAsked' });
    QuentaModule.refreshHomePage();
  };

  const load = async () => {
    try {
      const widgets = await QuentaModule.getHomePage();
      if (widgets) {
        take(toEvent(widgets, visitor));
        return;
      }
    } catch (failure) {
      dispatch(toFailure(failure));
      throw failure;
    }
    // If the shell is still fetching a page, it sends an event when the page arrives.
    dispatch({ type: 'shellHasNoPage' });
    throw new Error('The shell has no page yet');
  };
  const loadFirst = useEffectEvent(load);

  const receive = useEffectEvent((text: string | null | undefined) => {
    QuentaModule.trackLaunchPerformance('HomePageEventRefresh');
    try {
      take(toEvent(QuentaModule.parseHomePageResponse(text), visitor));
    } catch (failure) {
      const event = toFailure(failure);
      dispatch(event);
      if (event.type === 'maintenanceMet') triggerMaintenanceCheck();
    }
  });

  useEffect(() => {
    void loadFirst().catch(() => {});
    const subscription = quentaEventEmitter.addListener(QuentaEvents.HOME_PAGE_REFRESHED, (text) =>
      receive(text),
    );
    return () => subscription.remove();
  }, []);

  const hasWidgets = page.widgets !== undefined && page.widgets.length > 0;
  const mayRecover = page.isMaintenanceMarked && !isMaintenanceActive && !hasWidgets;
  const recover = useEffectEvent(refresh);
  useEffect(() => {
    if (mayRecover) recover();
  }, [mayRecover]);

  // After a start without a connection, the page is empty. It is requested when the connection returns.
  useWhenConnected(isConnected, () => {
    if (page.widgets && !hasWidgets) refresh();
  });
  // No usable page has arrived, so `widgets` is an empty list. `useAutoRetry` requests the page again.
  const isLost = page.widgets !== undefined && page.lastUpdateDate === undefined;
  const isOld = isOutdated(page, visitor);
  // The customer, the country or the language has changed, and the new page hasn't arrived in time.
  const isOverdue = useDelayedLoading(isOld, LONGEST_WAIT);
  useAutoRetry({
    error: (isLost || isOverdue) && !isMaintenanceActive,
    async refetch() {
      // Without a refresh, the shell would return the same unreadable page again.
      QuentaModule.refreshHomePage();
      // The shell doesn't report a failed refresh. This error makes `useAutoRetry` try again until a new page
      // arrives.
      if (isOld) throw new Error('The page is made for another reader');
      await load();
    },
  });

  const isWaiting = isRefreshing(page) || page.widgets === undefined;
  // Offline, the app waits only for the shell's first answer.
  const isHopeless = isConnected === false && (page.hasShellNoPage || page.widgets !== undefined);
  useEffect(() => {
    if (!isWaiting) return;
    const timer = setTimeout(
      () => dispatch({ type: 'nothingArrived' }),
      isHopeless ? 0 : LONGEST_WAIT,
    );
    return () => clearTimeout(timer);
  }, [isWaiting, isHopeless]);

  return {
    ...page,
    widgets: widgetsFor(page, visitor),
    isLost,
    isRefreshing: isRefreshing(page),
    refresh,
  };
};
