/*
 * Reduces an answer from either version of the query to a profile without texts and a programme
 * type.
 */
import type {
  LoyaltyProfileResponseFragment,
  LoyaltyProfileResponseV2Fragment,
} from '../../../data/commerce/generated';

type LoyaltyAnswer = LoyaltyProfileResponseFragment | LoyaltyProfileResponseV2Fragment;
export type LoyaltyProfile = Omit<LoyaltyAnswer, 'translations'>;

/**
 * The rest pattern copies the other fields, so the answer itself keeps its `translations`.
 */
const withoutTexts = ({ translations: _, ...profile }: LoyaltyAnswer): LoyaltyProfile => profile;

/**
 * Without an answer, the profile is undefined and the type is 'korvel-plus'.
 */
export const readLoyaltyAnswer = (answer: LoyaltyAnswer | null | undefined) => ({
  loyaltyProfile: answer ? withoutTexts(answer) : undefined,
  /** The first version of the query knows only one programme. */
  programType: (answer && 'programType' in answer ? answer.programType : null) ?? 'korvel-plus',
});
