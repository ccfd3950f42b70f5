/*
 * Sends events, user data and attributes to the engagement platform and reports the outcome of
 * each call to monitoring. The hook checks the feature flag, then passes plain calls to `send` and
 * attributes to `sendAttribute`, since attributes get their result through a callback. The gender
 * of a customer with an account takes another path, a GraphQL mutation that saves it as a
 * preference. When the flag is on, mounting the hook also removes the deprecated attributes.
 */
import { useEffect } from 'react';

import { Gender } from '../../base/enums';
import { errorSummary } from '../../base/logs/errorText';
import { buildLogContext } from '../../base/logs/logContext';
import { logFailure } from '../../base/logs/logFailure';
import { ELogsEndpoint, ELogsPath, ELogsPhase } from '../../base/logs/logNames';
import { maskText } from '../../base/logs/masking';
import { toRecord, type UnknownRecord } from '../../base/logs/unknownRecord';
import { useFeatureFlag } from '../../base/settings/featureFlags';
import { useSetPreferencesMutation } from '../../data/commerce/operations';
import { deviceInfo } from '../../platform/deviceInfo';
import { engagementPlatform } from '../../platform/engagementPlatform';
import type { AttributeValue } from '../../platform/engagementPlatform/contract';
import { ignoreErrors } from '../../platform/ignoreErrors';
import { monitoring } from '../../platform/monitoring';
import {
  BrazeDeprecatedAttributeKeys,
  type BrazeAttributeKey,
  type BrazeEventName,
  type BrazePropertyKeys,
} from './brazeNames';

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

/**
 * The platform takes one-letter codes, whereas the account mutation gets the enum value itself.
 */
const genderCodes = {
  [Gender.Men]: 'm',
  [Gender.Women]: 'f',
  [Gender.EverythingElse]: 'o',
} as const;

/**
 * Everything in `sent` ends up in monitoring, so callers must leave personal data out.
 * `setBrazeUser`, for example, passes the customer id but not the e-mail.
 */
function reportSuccess(action: OperationName, sent: UnknownRecord) {
  monitoring.addAction('Braze', {
    device_id: deviceInfo.uniqueId,
    action,
    braze_info: sent,
    success: true,
  });
}

function reportFailure(action: OperationName, sent: UnknownRecord, error: unknown) {
  // `action` comes after the spread, so a field of the same name in `sent` can't replace it.
  logFailure(`Braze error ${action}: ${errorSummary(error)}`, error, {
    phase: ELogsPhase.BRAZE,
    extra: { ...sent, action },
  });
}

/**
 * For calls without a callback: returning normally counts as success, and a thrown error is logged
 * and goes no further. The success report stands outside the `try`, so an error in reporting isn't
 * logged as a failed platform call.
 */
function send(action: OperationName, sent: UnknownRecord, call: () => void) {
  try {
    call();
  } catch (error) {
    reportFailure(action, sent, error);
    return;
  }
  reportSuccess(action, sent);
}

/**
 * Removes the attribute if its key is deprecated and sets it otherwise, whatever the caller
 * intended.
 */
function sendAttribute(attribute: BrazeAttribute) {
  const { key, value } = attribute;
  const isDeprecated = BrazeDeprecatedAttributeKeys.some((deprecated) => deprecated === key);
  const action = isDeprecated ? 'unsetCustomUserAttribute' : 'setCustomUserAttribute';
  // The platform may answer after this function has returned, so success is reported here and not
  // after the call. Fields of the result replace attribute fields of the same name in the report.
  const onAnswer = (error: unknown, result: unknown) =>
    error
      ? reportFailure(action, attribute, error)
      : reportSuccess(action, { ...attribute, ...toRecord(result) });
  try {
    if (isDeprecated) engagementPlatform.unsetCustomUserAttribute(key, onAnswer);
    else engagementPlatform.setCustomUserAttribute(key, value, onAnswer);
  } catch (error) {
    reportFailure('setCustomUserAttribute', attribute, error);
  }
}

const origin = {
  phase: ELogsPhase.GRAPHQL,
  endpoint: ELogsEndpoint.AG_AP_KORVEL,
  path: ELogsPath.SetPreferences,
};

/** Saves the customer's preferred department in their account. */
function useSetPreferences() {
  const [save] = useSetPreferencesMutation({
    onCompleted: () => {
      monitoring.addAction('Successfully set customer preference', buildLogContext(origin));
    },
    // With this handler present, Apollo resolves the promise of `save` instead of rejecting it, so
    // a refused save is reported here.
    onError: (error) => {
      // The server's text is masked before it is passed to monitoring.
      const message = maskText(error.message);
      const context = { ...origin, errorType: error.name };
      monitoring.addError(message, 'network', message, buildLogContext(context));
    },
  });

  const setPreferences = (gender: Gender) => {
    void ignoreErrors(() => save({ variables: { preferences: { gender } } }));
  };

  return { setPreferences };
}

/**
 * All calls to the engagement platform go through this hook. It sends nothing while the platform's flag is
 * off, and never throws.
 */
export function useBraze() {
  const { isBrazeEnabled } = useFeatureFlag();
  const { setPreferences } = useSetPreferences();

  const sendBrazeEvent = (event: BrazeEvent) => {
    if (!isBrazeEnabled) return;
    send('logCustomEvent', event, () =>
      engagementPlatform.logCustomEvent(event.name, event.properties),
    );
  };

  const setBrazeAttribute = (attribute: BrazeAttribute) => {
    if (isBrazeEnabled) sendAttribute(attribute);
  };

  const setBrazeUser = (customerId: string, email: string) => {
    if (!isBrazeEnabled) return;
    send('changeUser', { customerId }, () => {
      engagementPlatform.changeUser(customerId);
      // Runs after `changeUser`, so that the e-mail is attached to the new user and not to the
      // previous one.
      if (email) engagementPlatform.setEmail(email);
    });
  };

  const setBrazeCountry = (country: string) => {
    if (!isBrazeEnabled) return;
    send('setCountry', { country }, () => engagementPlatform.setCountry(country));
  };

  /** Sends the preferred department to the platform. For customers with an account, the server sends it. */
  const setBrazeGender = (gender: Gender, customerId?: string) => {
    if (!isBrazeEnabled) return;
    // An empty id counts as a guest, just like a missing one.
    if (customerId) {
      setPreferences(gender);
      return;
    }
    // The fallback covers a value outside the table at run time.
    send('setGender', { gender }, () => engagementPlatform.setGender(genderCodes[gender] ?? 'o'));
  };

  useEffect(() => {
    if (!isBrazeEnabled) return;
    // The value doesn't reach the platform, because a deprecated key leads to a removal.
    BrazeDeprecatedAttributeKeys.forEach((key) => sendAttribute({ key, value: '' }));
  }, [isBrazeEnabled]);

  return { sendBrazeEvent, setBrazeAttribute, setBrazeUser, setBrazeCountry, setBrazeGender };
}
