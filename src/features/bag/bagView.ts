/**
 * The variants of an A/B test with the empty bag. A shows only a message; B and C suggest products, in
 * different orders.
 */
export enum EmptyCartExperimentVariants {
  A = 'A',
  B = 'B',
  C = 'C',
}

type BagFacts = {
  /** Undefined until the bag has been fetched. */
  pieces: number | undefined;
  error: unknown;
  isMobileEmptyCartFeatureEnabled: boolean;
  mobileEmptyCartExperimentEnabled: string;
};

/** Decides what the bag screen shows. A bag that could not be fetched doesn't count as empty. */
export const getBagView = ({
  pieces,
  error,
  isMobileEmptyCartFeatureEnabled: hasSuggestions,
  mobileEmptyCartExperimentEnabled: variant,
}: BagFacts): 'waiting' | 'failure' | 'pieces' | 'suggestions' | 'empty' => {
  if (pieces === undefined) return error ? 'failure' : 'waiting';
  if (pieces > 0) return 'pieces';
  return hasSuggestions && variant !== EmptyCartExperimentVariants.A ? 'suggestions' : 'empty';
};
