import type { DraftOrder } from '../shopOrder';

/** What the customer has to know before ordering, in this order. */
export function getImportantNotices(order: DraftOrder | undefined): string[] {
  if (!order) return [];
  const { importantNotice, shouldShowVatDutyExclusionWarning, vatDutyExclusionWarning, shipping } =
    order;
  return [
    importantNotice?.message,
    shouldShowVatDutyExclusionWarning ? vatDutyExclusionWarning : undefined,
    shipping.message,
  ].filter((message): message is string => Boolean(message));
}
