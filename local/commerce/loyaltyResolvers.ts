import type { CommerceState, Customer } from './commerceState';
import { historyOf } from './loyaltyHistory';
import { comparedPerks, levels } from './loyaltyLevels';
import { perksOf } from './loyaltyPerks';
import { getLevelProgress } from './loyaltyPoints';
import { linksOf, servicesIn } from './loyaltyServices';
import { historyHeader, textsOf, textsOfProgram } from './loyaltyTexts';
import type { CommerceResolvers } from './resolvers';
import type { Session } from './session';
import { textIn } from './texts';

type Args = { customerId: number; languageCode: string; countryCode: string };

/** The profile lists only the newest orders; `getLoyaltyPointsHistory` returns all of them. */
const NEWEST = 10;

const gridIn = (languageCode: string, isCompared: (levelId: string) => boolean) => ({
  levels: levels.flatMap(({ id, name, description }) =>
    name && isCompared(id)
      ? [{ id, name: textIn(languageCode, name), description: textIn(languageCode, description) }]
      : [],
  ),
  perks: comparedPerks.map(({ name, ...perk }) => ({ ...perk, name: textIn(languageCode, name) })),
});

export function createLoyaltyResolvers({ shop }: CommerceState): CommerceResolvers {
  const profileOf = (customer: Customer, languageCode: string) => {
    const history = historyOf(shop, customer, languageCode);
    const standing = getLevelProgress(customer, history);
    return {
      levelId: customer.levelId,
      points: standing.points,
      progressBar: standing.progressBar,
      perkWidgets: perksOf(customer).map(({ id, type, title, description, action }) => ({
        id,
        type,
        title: textIn(languageCode, title),
        description: textIn(languageCode, description),
        actionCaption: textIn(languageCode, action),
      })),
      availablePerksGrid: gridIn(languageCode, () => true),
      translations: textsOf(customer, standing, languageCode),
      pointsHistory: {
        pointsHistoryHeader: textIn(languageCode, historyHeader),
        history: history.slice(0, NEWEST),
      },
    };
  };

  return {
    Query: {
      getLoyaltyProfile: ({ customerId, languageCode }: Args, session: Session) =>
        profileOf(session.require(customerId), languageCode),
      getLoyaltyProfileV2: ({ customerId, languageCode, countryCode }: Args, session: Session) => {
        const customer = session.require(customerId);
        const profile = profileOf(customer, languageCode);
        const isOfPersonalShopping = customer.levelId === 'PS';
        return {
          ...profile,
          programType: isOfPersonalShopping ? 'ps' : 'korvel-plus',
          translations: { ...profile.translations, ...textsOfProgram(customer, languageCode) },
          // For members of personal shopping, the comparison of levels leaves out level 1.
          availablePerksGrid: isOfPersonalShopping
            ? gridIn(languageCode, (levelId) => levelId !== '1')
            : profile.availablePerksGrid,
          detailsOfService: {
            pageTitle: textIn(
              languageCode,
              'Details of service|Détails du service|特典の詳細|혜택 안내|礼遇详情',
            ),
            sections: servicesIn(languageCode),
          },
          links: linksOf(customer, languageCode, countryCode),
        };
      },
      getLoyaltyPointsHistory: ({ customerId, languageCode }: Args, session: Session) => ({
        pointsHistoryHeader: textIn(languageCode, historyHeader),
        history: historyOf(shop, session.require(customerId), languageCode),
      }),
      getStaticContent: ({ languageCode }: Args) => ({
        loyalty: { detailsOfService: servicesIn(languageCode) },
      }),
    },
  };
}
