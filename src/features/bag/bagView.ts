/** What the remote settings show to a customer whose bag is empty. */
export enum EmptyCartExperimentVariants {
  A = 'A',
  B = 'B',
  C = 'C',
}

type BagFacts = {
  /** Undefined until the shop has answered what is in the bag. */
  pieces: number | undefined;
  error: unknown;
  isMobileEmptyCartFeatureEnabled: boolean;
  mobileEmptyCartExperimentEnabled: string;
};

/** What the bag's screen shows. A bag is empty only when the shop has said so. */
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
