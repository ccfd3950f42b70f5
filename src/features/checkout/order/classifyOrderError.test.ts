import { CombinedGraphQLErrors } from '@apollo/client';

import { serverErrorsOf } from '../../../data/errors/serverErrors';
import { isOutcomeUnknown } from '../../../data/errors/unknownOutcome';
import { i18n } from '../../../i18n/localeSetup';
import { classifyOrderError } from './classifyOrderError';
import { isPaymentDecided, type RecoveryAction, type Situation } from './refusals';

const own = 'Ask your bank';
const quoting = { userMessage: own };
const failed = i18n.t('error.internalError');
const unavailable = i18n.t('error.paymentMethodUnavailable');
const soldOut = i18n.t('bag.sanitizedItems');
const blocked = i18n.t('error.memberBlockedContactKorvel', { value: '7' });

type Row = [
  errorType: string,
  errorInfo: Record<string, string>,
  /** Undefined if `classifyOrderError` reports no toast. */
  toast: string | undefined,
  recovery?: RecoveryAction,
];

const refusals: Record<Situation, readonly Row[]> = {
  // The server's `userMessage` is shown if it can help the customer.
  placing: [
    ['DraftOrderNotFound', {}, undefined, 'place again'],
    ['DraftOrderIsIncomplete', {}, undefined, 'ask for the draft'],
    ['CannotLockResource', quoting, own],
    ['CannotLockResource', { userMessage: '' }, failed],
    ['UnexpectedPaymentFailure', quoting, own],
    ['PaymentDeclined', {}, failed],
    [
      'PaymentDeclined',
      { ...quoting, publicErrorCode: '40623' },
      undefined,
      'renew payment methods',
    ],
    ['FraudValidationFailed', quoting, own],
    ['PreAuthorizationValidationFailed', quoting, own],
    ['StockAllocationRejected', quoting, soldOut, 'go to the bag'],
    ['BadRequest', quoting, failed],
    ['PaymentMethodUnavailable', quoting, unavailable],
    ['TooManyRequests', quoting, undefined],
  ],
  confirming: [
    ['PaymentPending', quoting, own],
    ['OrderDeclined', { userMessage: '' }, failed],
    ['PendingOrderNotFound', quoting, own],
    ['PaymentDeclined', quoting, own],
    ['UnexpectedPaymentFailure', { publicErrorCode: '7' }, blocked],
    ['StockAllocationRejected', quoting, soldOut, 'go to the bag'],
    ['BadRequest', quoting, failed],
    ['FraudValidationFailed', quoting, undefined],
  ],
  'without the flag': [
    ['DraftOrderIsIncomplete', {}, failed, 'new draft'],
    ['DraftOrderNotFound', {}, failed, 'new draft'],
    ['CannotLockResource', {}, failed, 'new draft'],
    ['PaymentDeclined', quoting, undefined],
    ['StockAllocationRejected', {}, soldOut, 'go to the bag'],
    ['invalidPaymentTokenizer', {}, undefined, 'renew payment methods'],
    ['PaymentMethodUnavailable', {}, unavailable],
    ['OrderDeclined', {}, undefined],
  ],
};

test.each(
  (['placing', 'confirming', 'without the flag'] as const).flatMap((situation) =>
    refusals[situation].map(([errorType, errorInfo, toast, recovery]) => ({
      ...{ situation, errorType, errorInfo, toast, recovery },
    })),
  ),
)('$situation, refused as $errorType with $errorInfo: $toast', (row) => {
  const { situation, errorType, errorInfo, toast, recovery } = row;
  const refusal = { message: 'E5', errorType, errorInfo };
  const failure = new CombinedGraphQLErrors({ errors: [refusal] });
  // The app must recognise each of these errors as a refusal.
  expect(isOutcomeUnknown(failure)).toBe(false);
  const [error = {}] = serverErrorsOf(failure);
  if (situation === 'confirming') expect(isPaymentDecided(error)).toBe(true);

  const classified = classifyOrderError(situation, error, {});
  const toasts = classified.reports.flatMap((report) =>
    report.type === 'toast' ? (report.text ?? i18n.t(report.message, { value: report.value })) : [],
  );
  expect(toasts).toEqual(toast === undefined ? [] : [toast]);
  expect(classified.recovery).toBe(recovery);
  // The customer must see only one message: this toast, or the message for the error's type.
  if (situation === 'without the flag') expect(classified.isHandled).toBe(toast !== undefined);
});
