type Asked = { customerId?: number | null; languageCode: string; skip?: boolean };

/** What every question about orders has in common: what is known shows at once, and is asked for afresh. */
export const getOrderInfoParams = <Identity extends object>(
  { customerId, languageCode, skip = false }: Asked,
  identity: Identity,
) => ({
  variables: { ...identity, customerId: customerId || 0, languageCode },
  fetchPolicy: 'cache-and-network' as const,
  skip,
});
