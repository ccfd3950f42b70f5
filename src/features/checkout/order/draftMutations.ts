import {
  DraftOrderDocument,
  UpdateOrderDocument,
  type UpdateOrderMutationVariables,
} from '../../../data/commerce/generated';
import { EErrorPath } from '../../../data/errors/errorTypes';
import { mapErrorTypeToMessage } from '../../../data/errors/mapErrorTypeToMessage';
import { Language } from '../../../i18n/languages';
import { i18n } from '../../../i18n/localeSetup';
import { ignoreErrors } from '../../../platform/ignoreErrors';
import { EventType } from '../../../telemetry/analytics/events';
import { logAppEvent } from '../../../telemetry/analytics/logAppEvent';
import { formatDraftOrder } from '../orderForAnalytics';
import { mutate } from './mutate';
import type { DraftRequest, OrderEffect } from './order';

/** The last update of each draft, by the draft's id. */
const changes = new Map<string, Promise<unknown>>();

/** Sends the updates of a draft one after the other. Otherwise the server might apply the older one last. */
function changeDraft(variables: UpdateOrderMutationVariables) {
  const last = changes.get(variables.id);
  const answer = ignoreErrors(() => last).then(() => mutate(UpdateOrderDocument, variables));
  changes.set(variables.id, answer);
  return answer;
}

/** Creates a draft, or updates the one with this `id`. */
export async function sendDraft({ id, input }: Pick<DraftRequest, 'id' | 'input'>) {
  const { skus: _skus, ...change } = input;
  const data = id
    ? await changeDraft({ id, ...change })
    : await mutate(DraftOrderDocument, { draftOrderInput: input });
  const draft = 'updateOrder' in data ? data.updateOrder : data.draftOrder;
  if (!draft) throw new Error('The shop gave no draft');
  return draft;
}

export function logDraft({
  request: { id, input },
  draft,
  itemCount,
  error,
}: Extract<OrderEffect, { type: 'logDraft' }>) {
  const language = Language.en;
  const errorMessage = () =>
    mapErrorTypeToMessage({ t: i18n.t, ...error, path: EErrorPath.CHECKOUT, language });
  void logAppEvent(id ? EventType.CheckoutUpdateOrderCalled : EventType.CheckoutDraftOrderCalled, {
    language,
    shippingCountry: input.shippingAddress.countryCode,
    productsInCart: itemCount,
    ...(draft ? formatDraftOrder(draft) : { errorMessage: errorMessage() }),
  });
}
