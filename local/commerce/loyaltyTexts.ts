/*
 * Words the loyalty program for one customer in the requested language. textsOf combines the
 * customer's level with the progress from getLevelProgress, which its caller has to pass in, and
 * textsOfProgram needs the level alone.
 */
import type { Customer } from './commerceState';
import { levels } from './loyaltyLevels';
import type { getLevelProgress } from './loyaltyPoints';
import { textIn } from './texts';

// All texts are written as "English|French|Japanese|Korean|Chinese".

export const historyHeader =
  'Points of the last 12 months|Points des 12 derniers mois|過去12か月のポイント|최근 12개월 포인트|最近12个月的积分';

/**
 * Word order differs between languages, hence the placeholders: # is the number of points and %
 * the id of the next level. With 250 points and the level PS, English reads "250 more points to
 * Level PS". Each may stand only once per language, because replace with a string changes just the
 * first match.
 */
const whatComesNext =
  '# more points to Level %|Plus que # points avant le niveau %|レベル%まであと#ポイント|레벨 %까지 #포인트 남았습니다|再获#积分即可升至%级';
const nothingAbove =
  'You have reached the top. Thank you.|Vous êtes au sommet. Merci.|最高レベルです。ありがとうございます。|최고 등급입니다. 감사합니다.|您已达到最高等级，感谢您。';

/**
 * Without a next level the footer is the thank-you text, and the points aren't read.
 */
export function textsOf(
  { levelId }: Customer,
  { next, points }: ReturnType<typeof getLevelProgress>,
  languageCode: string,
) {
  const say = (row: string) => textIn(languageCode, row);
  // An id that isn't among the levels gives undefined here, and the name then falls back to an
  // empty row instead of failing.
  const level = levels.find(({ id }) => id === levelId);
  return {
    currentLevel: say(level?.fullName ?? level?.name ?? ''),
    pendingPoints: say(
      'pending points|points en attente|保留中のポイント|대기 중 포인트|待生效积分',
    ),
    accumulatedPointsFooter: next
      ? say(whatComesNext).replace('#', String(points.toNextLevel)).replace('%', next.id)
      : say(nothingAbove),
    perksGridHeader: say(
      'What each level brings|Les avantages de chaque niveau|各レベルの特典|등급별 혜택|各等级权益',
    ),
    recommendedForYouHeader: say('Recommended for you|Recommandé pour vous|おすすめ|추천|为您推荐'),
    activeServicesHeader: say(
      'Your services|Vos services|ご利用中のサービス|이용 중인 서비스|您的服务',
    ),
  };
}

export const textsOfProgram = ({ levelId }: Customer, languageCode: string) => {
  // Only the program's name depends on this. The other two texts are the same at each level.
  const isOfPersonalShopping = levelId === 'PS';
  return {
    programName: isOfPersonalShopping ? 'KORVEL+ PS' : 'KORVEL+',
    programLevel: textIn(
      languageCode,
      'KORVEL+ levels|Niveaux KORVEL+|KORVEL+ レベル|KORVEL+ 등급|KORVEL+ 等级',
    ),
    programDescription: textIn(
      languageCode,
      'The more you shop, the more you are looked after.|Plus vous achetez, plus nous prenons soin de vous.|お買い物のたびに特典が広がります。|쇼핑할수록 혜택이 커집니다.|购物越多，礼遇越多。',
    ),
  };
};
