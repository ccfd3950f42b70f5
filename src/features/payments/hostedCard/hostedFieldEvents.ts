/*
 * Describes the callbacks of the hosted fields and reads their reports. reportToApp turns a table
 * entry into a page function that takes the listed names as parameters and posts them as a JSON
 * object; readHostedReport picks the values out of that JSON by the same names. One reader serves
 * the different events, so what an event doesn't carry comes out as empty text, 0 or false.
 */
import { parseRecord } from '../../../base/logs/unknownRecord';

/**
 * Arguments arrive by position, so the order here decides which value gets which name. A call with
 * visa, 411111, Y and 16 fills these four from top to bottom.
 */
const card = [
  'hpciCCTypeValue',
  'hpciCCBINValue',
  'hpciCCValidValue',
  'hpciCCLengthValue',
] as const;
const mapped = ['hpciMappedCCValue', 'hpciMappedCVVValue'] as const;

/** For each event of the hosted card fields: the function that HPCI calls, and its argument names. */
export const hostedFieldEvents = {
  onCCDigitsSuccess: { callback: 'hpciCCDigitsSuccessHandlerV2', fields: card },
  onCVVDigitsSuccess: { callback: 'hpciCVVDigitsSuccessHandler', fields: ['hpciCVVDigitsValue'] },
  onCCPreliminarySuccess: {
    callback: 'hpciCCPreliminarySuccessHandlerV4',
    fields: [
      ...card,
      'hpciCCEnteredLengthValue',
      ...mapped,
      'hpciGtyTokenValue',
      'hpciCCLast4Value',
      'hpciReportedFormFieldsObj',
      'hpciGtyTokenAuthRespValue',
      'hpciTokenRespEncrypt',
    ],
  },
  onCVVPreliminarySuccess: {
    callback: 'hpciCVVPreliminarySuccessHandlerV4',
    fields: [
      'hpciCVVLengthValue',
      'hpciCVVValidValue',
      ...mapped,
      'hpciCCBINValue',
      'hpciGtyTokenValue',
      'hpciCCLast4Value',
      'hpciReportedFormFieldsObj',
      'hpciGtyTokenAuthRespValue',
      'hpciTokenRespEncrypt',
      'hpciCCTypeValue',
    ],
  },
  onSuccess: {
    callback: 'hpciSiteSuccessHandlerV4',
    fields: [
      ...mapped,
      'hpciCCBINValue',
      'hpciCCLast4Value',
      'hpciGtyTokenValue',
      'hpciGtyTokenAuthRespValue',
      'hpciTokenRespEncrypt',
    ],
  },
} as const;

export type HostedReportType = keyof typeof hostedFieldEvents;

export type HostedFieldEvent = ReturnType<typeof readHostedReport>;

/**
 * Accepts numbers as well as text; null, objects and missing values become empty text.
 */
const toText = (value: unknown) =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : '';
/**
 * Text that isn't numeric gives NaN, which || turns into 0.
 */
const toCount = (value: unknown) => Number(toText(value)) || 0;

/**
 * A report of typed code digits fills cvvDigits and leaves cvvLength at 0, so callers must read
 * the one that fits the event.
 */
export function readHostedReport(data: string) {
  const report = parseRecord(data);
  return {
    cardType: toText(report.hpciCCTypeValue),
    cardNumberLength: toCount(report.hpciCCLengthValue),
    cardNumberIsValid: report.hpciCCValidValue === 'Y',
    lastFourDigits: toText(report.hpciCCLast4Value),
    mappedCardNumber: toText(report.hpciMappedCCValue),
    mappedCvv: toText(report.hpciMappedCVVValue),
    /** The length of the code while the customer types. */
    cvvDigits: toCount(report.hpciCVVDigitsValue),
    /** The length of the code once the customer has left the field. */
    cvvLength: toCount(report.hpciCVVLengthValue),
    cvvIsValid: report.hpciCVVValidValue === 'Y',
  };
}
