/*
 * Reports the level and points from a loyalty profile to two receivers. The hook returns a
 * function that the profile queries call when they complete.
 */
import { EventType } from '../../../telemetry/analytics/events';
import { logAppEvent } from '../../../telemetry/analytics/logAppEvent';
import { useBraze } from '../../../telemetry/engagement/braze';
import { BrazeEventName, BrazePropertyKeys } from '../../../telemetry/engagement/brazeNames';

type Standing = {
  levelId: string | null;
  points: { active: number | null; pending: number | null } | null;
};

/** Tells analytics and the engagement platform where the customer stands. */
export const useReportProfile = () => {
  const { sendBrazeEvent } = useBraze();
  return (profile: Standing | null) => {
    // A null profile and null points both end up here as two undefined values.
    const { active, pending } = profile?.points ?? {};
    // Analytics gets missing values as they are, by position.
    void logAppEvent(EventType.KorvelPlusUserProperties, profile?.levelId, active, pending);
    // Here missing values become '0' for the level and 0 for the points.
    sendBrazeEvent({
      name: BrazeEventName.korvelPlusUserProperties,
      properties: {
        [BrazePropertyKeys.KorvelPlusTierLevel]: profile?.levelId || '0',
        [BrazePropertyKeys.KorvelPlusPoints]: active ?? 0,
        [BrazePropertyKeys.KorvelPlusPointsPending]: pending ?? 0,
      },
    });
  };
};
