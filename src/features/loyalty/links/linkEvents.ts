import { EventType } from '../../../telemetry/analytics/events';
import { BrazeEventName } from '../../../telemetry/engagement/brazeNames';

/** The server's links that are reported. */
const LinkId = {
  TermsAndConditions: 'terms-and-conditions',
  LoyaltyFAQ: 'loyalty-korvel-plus-faq',
  LoyaltyPsFAQ: 'loyalty-ps-faq',
  LoyaltyProgramInfo: 'loyalty-korvel-plus-program-info',
  LoyaltyPsProgramInfo: 'loyalty-ps-program-info',
} as const;

const terms = [EventType.KorvelPlusTermsClicked, BrazeEventName.korvelPlusTermsClicked] as const;
const faq = [EventType.KorvelPlusFAQClicked, BrazeEventName.korvelPlusFAQClicked] as const;
const programInfo = [
  EventType.KorvelPlusProgramInfoClicked,
  BrazeEventName.korvelPlusProgramInfoClicked,
] as const;

type LinkEvents = typeof terms | typeof faq | typeof programInfo;

/** What analytics and the engagement platform call a press on each of them. */
export const linkEvents: ReadonlyMap<string, LinkEvents> = new Map<string, LinkEvents>([
  [LinkId.TermsAndConditions, terms],
  [LinkId.LoyaltyFAQ, faq],
  [LinkId.LoyaltyPsFAQ, faq],
  [LinkId.LoyaltyProgramInfo, programInfo],
  [LinkId.LoyaltyPsProgramInfo, programInfo],
]);
