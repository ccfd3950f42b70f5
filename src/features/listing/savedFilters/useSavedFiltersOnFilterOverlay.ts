import type { Gender } from '../../../base/enums';
import { Position, Variant } from '../../../base/toast';
import { filterTypesWithLocalizedIds } from '../../../data/catalogue/filterTypeInfo';
import type { Language } from '../../../i18n/languages';
import { useLanguage } from '../../../i18n/useLanguage';
import { useTranslation } from '../../../i18n/useTranslation';
import { clock } from '../../../platform/clock';
import { monitoring } from '../../../platform/monitoring';
import { EventType } from '../../../telemetry/analytics/events';
import { logAppEvent } from '../../../telemetry/analytics/logAppEvent';
import { useAsyncAction } from '../../../state/useAsyncAction';
import { styleVariables } from '../../../ui/styleVariables';
import { NotificationsKey } from '../../../ui/toasts/notificationChannels';
import { useNotification } from '../../../ui/toasts/notifications';
import { useSavedFilters } from '../savedFilters';
import type { SavedFilter } from './savedFilterSets';

const isReadableIn =
  (language: Language) =>
  ({ filters, language: savedIn }: SavedFilter): boolean =>
    savedIn === language || !filters.some(({ type }) => filterTypesWithLocalizedIds.includes(type));

/** The saved sets that the filter sheet offers for a department. */
export const useSavedFiltersOnFilterOverlay = (gender: Gender | undefined) => {
  const { t } = useTranslation();
  const { language } = useLanguage();
  const { addNotification, dismissResultNotifications } = useNotification();
  const {
    savedFilters,
    isSavedFiltersEnabled,
    hasShownSanitizedToastRef,
    addSavedFilter,
    deleteSavedFilter,
    initializeSavedFilters,
    resetDefaultFiltersIfLoggedIn,
  } = useSavedFilters();
  // Creates a first set for a customer who has never saved one.
  const { run: onboardToSavedFilters, isLoading: initializingSavedFilters } = useAsyncAction({
    send: async (department: Gender) => {
      const start = clock.now();
      const hasFirstSet = await initializeSavedFilters(department);
      monitoring.addAction('InitializeSavedFilters', { durationMs: clock.now() - start });
      resetDefaultFiltersIfLoggedIn();
      return hasFirstSet;
    },
    onDone: (hasFirstSet) => {
      if (!hasFirstSet) return;
      addNotification(NotificationsKey.PLP_FILTERS, {
        message: t('filters.onboardingMessage'),
        ctaTitle: t('toast.dismiss'),
        variant: Variant.INFO,
        position: Position.TOP,
        dismissTimeout: 0,
        isNotice: true,
        positionStyles: { [Position.TOP]: { top: styleVariables.$unit * -9 } },
      });
    },
  });

  const sets = gender && savedFilters?.[gender];
  const savedFiltersByGender = sets?.filter(isReadableIn(language));

  return {
    savedFilters,
    savedFiltersByGender,
    isSavedFiltersEnabled,
    initializingSavedFilters,
    onboardToSavedFilters,

    deleteSavedFilter: (uuid: string) => {
      dismissResultNotifications();
      const removed = gender && deleteSavedFilter(uuid, gender);
      if (removed) {
        addNotification(NotificationsKey.PLP_FILTERS, {
          message: t('filters.filtersDeleted'),
          ctaTitle: t('toast.undo'),
          variant: Variant.CONFIRMATION,
          position: Position.TOP,
          onPress: () => {
            // Otherwise a second press on "Undo" would restore the set again.
            dismissResultNotifications();
            addSavedFilter(removed.filters, gender, removed.name);
            void logAppEvent(EventType.PLPSavedFiltersUndoDeleteClicked);
          },
        });
      }
      void logAppEvent(EventType.PLPSavedFiltersDeleteClicked);
    },

    runSavedTabSelectedSideEffects: () => {
      const hasHiddenSets = (savedFiltersByGender?.length ?? 0) < (sets?.length ?? 0);
      if (hasHiddenSets && !hasShownSanitizedToastRef.current) {
        addNotification(NotificationsKey.PLP_FILTERS, {
          message: t('filters.filtersSanitized'),
          ctaTitle: t('toast.dismiss'),
          position: Position.TOP,
          isNotice: true,
        });
        hasShownSanitizedToastRef.current = true;
      }
    },
  };
};
