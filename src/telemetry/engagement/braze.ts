import { useEffect } from 'react';

import { Gender } from '../../base/enums';
import { errorTitle } from '../../base/logs/errorText';
import { toFields, type Fields } from '../../base/logs/fields';
import { logFailure } from '../../base/logs/logFailure';
import { ELogsPhase } from '../../base/logs/logNames';
import { useFeatureFlag } from '../../base/settings/featureFlags';
import { deviceInfo } from '../../platform/deviceInfo';
import { engagementPlatform } from '../../platform/engagementPlatform';
import type { AttributeValue } from '../../platform/engagementPlatform/contract';
import { monitoring } from '../../platform/monitoring';
import {
  BrazeDeprecatedAttributeKeys,
  type BrazeAttributeKey,
  type BrazeEventName,
  type BrazePropertyKeys,
} from './brazeNames';
import { useSetPreferences } from './useSetPreferences';

export type BrazeProperties = {
  readonly [Key in BrazePropertyKeys]?: string | number | boolean | readonly string[] | null;
};
export type BrazeEvent = { name: BrazeEventName; properties?: BrazeProperties };
type BrazeAttribute = {
  key: BrazeAttributeKey | (typeof BrazeDeprecatedAttributeKeys)[number];
  value: AttributeValue;
};

type OperationName =
  | 'changeUser'
  | 'setCustomUserAttribute'
  | 'unsetCustomUserAttribute'
  | 'setCountry'
  | 'setGender'
  | 'logCustomEvent';

const genderCodes = {
  [Gender.Men]: 'm',
  [Gender.Women]: 'f',
  [Gender.EverythingElse]: 'o',
} as const;

function reportSuccess(action: OperationName, sent: Fields) {
  monitoring.addAction('Braze', {
    device_id: deviceInfo.uniqueId,
    action,
    braze_info: sent,
    success: true,
  });
}

function reportFailure(action: OperationName, sent: Fields, error: unknown) {
  logFailure(`Braze error ${action}: ${errorTitle(error)}`, error, {
    phase: ELogsPhase.BRAZE,
    extra: { ...sent, action },
  });
}

function tell(action: OperationName, sent: Fields, call: () => void) {
  try {
    call();
  } catch (error) {
    reportFailure(action, sent, error);
    return;
  }
  reportSuccess(action, sent);
}

function tellAttribute(attribute: BrazeAttribute) {
  const { key, value } = attribute;
  const isDeprecated = BrazeDeprecatedAttributeKeys.some((deprecated) => deprecated === key);
  const action = isDeprecated ? 'unsetCustomUserAttribute' : 'setCustomUserAttribute';
  const onAnswer = (error: unknown, result: unknown) =>
    error
      ? reportFailure(action, attribute, error)
      : reportSuccess(action, { ...attribute, ...toFields(result) });
  try {
    if (isDeprecated) engagementPlatform.unsetCustomUserAttribute(key, onAnswer);
    else engagementPlatform.setCustomUserAttribute(key, value, onAnswer);
  } catch (error) {
    reportFailure('setCustomUserAttribute', attribute, error);
  }
}

/** The one gate to the engagement platform. Nothing passes while its flag is off, and nothing comes back. */
export function useBraze() {
  const { isBrazeEnabled } = useFeatureFlag();
  const { setPreferences } = useSetPreferences();

  const sendBrazeEvent = (event: BrazeEvent) => {
    if (!isBrazeEnabled) return;
    tell('logCustomEvent', event, () =>
      engagementPlatform.logCustomEvent(event.name, event.properties),
    );
  };

  const setBrazeAttribute = (attribute: BrazeAttribute) => {
    if (isBrazeEnabled) tellAttribute(attribute);
  };

  const setBrazeUser = (customerId: string, email: string) => {
    if (!isBrazeEnabled) return;
    tell('changeUser', { customerId }, () => {
      engagementPlatform.changeUser(customerId);
      if (email) engagementPlatform.setEmail(email);
    });
  };

  const setBrazeCountry = (country: string) => {
    if (!isBrazeEnabled) return;
    tell('setCountry', { country }, () => engagementPlatform.setCountry(country));
  };

  /** With a customer the preference goes to the shop, which tells the platform itself. */
  const setBrazeGender = (gender: Gender, customerId?: string) => {
    if (!isBrazeEnabled) return;
    if (customerId) {
      setPreferences(gender);
      return;
    }
    tell('setGender', { gender }, () => engagementPlatform.setGender(genderCodes[gender] ?? 'o'));
  };

  useEffect(() => {
    if (!isBrazeEnabled) return;
    BrazeDeprecatedAttributeKeys.forEach((key) => tellAttribute({ key, value: '' }));
  }, [isBrazeEnabled]);

  return { sendBrazeEvent, setBrazeAttribute, setBrazeUser, setBrazeCountry, setBrazeGender };
}
