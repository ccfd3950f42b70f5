/** The reasons for cancelling or editing an order, as analytics and the engagement platform receive them. */
export const OrderAnalyticsReason: Readonly<Partial<Record<string, string>>> = {
  '2': 'Edit Shipping Address',
  '3': 'Add or Remove Items',
  '4': 'Change Delivery Method',
  '71': 'Add Items',
  '72': 'Remove Items',
  '9': 'Other Inquiry',
  '751': 'Ordered by mistake',
  '771': 'Changed my mind',
  '791': 'Will arrive late',
  '761': 'Wrong size',
  '801': 'Lower price elsewhere',
  '1180': 'Other Reason',
};
