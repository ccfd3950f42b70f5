/*
 * Supplies the service texts and the links of the loyalty pages in the customer's language. Each
 * text is one row that holds five languages, and textIn picks from it at every call, so nothing
 * translated is stored. servicesIn needs only the language, while linksOf also takes the
 * customer's level and the country, because both go into the addresses.
 */
import type { Customer } from './commerceState';
import { textIn } from './texts';

/**
 * Title and content are untranslated rows. They are told apart only by their position in the pair.
 */
type Section = { header: string; paragraphs: [title: string, content: string][] };

// All texts are written as "English|French|Japanese|Korean|Chinese".
const sections: Section[] = [
  {
    header: '',
    paragraphs: [
      [
        'For all members|Pour tous les membres|すべての会員の皆様へ|모든 회원|致全体会员',
        'Your level holds for a year from the day you reach it.|Votre niveau est valable un an à partir du jour où vous l’atteignez.|レベルは到達日から1年間有効です。|등급은 달성일로부터 1년간 유지됩니다.|等级自达成之日起一年内有效。',
      ],
    ],
  },
  {
    header: 'Points|Points|ポイント|포인트|积分',
    paragraphs: [
      [
        'Earning|Gagner des points|獲得|적립|获取',
        'Each dollar spent earns a point, at the checkout and in our shops.|Chaque dollar dépensé rapporte un point, en ligne et en boutique.|オンラインでも店舗でも、1ドルにつき1ポイント。|온라인과 매장에서 1달러당 1포인트가 적립됩니다.|线上与门店每消费一美元获得一分。',
      ],
      [
        'Pending points|Points en attente|保留中のポイント|적립 예정 포인트|待入账积分',
        'Points count 30 days after the order, when it can’t be returned any more.|Les points comptent 30 jours après l’achat, une fois le délai de retour passé.|返品期間が終わる30日後にポイントが確定します。|반품 기간이 끝나는 30일 후에 포인트가 확정됩니다.|订单满30天且退货期结束后积分生效。',
      ],
      [
        'Returns|Retours|返品|반품|退货',
        'Returned pieces take their points back.|Les articles retournés reprennent leurs points.|返品分のポイントは取り消されます。|반품 시 포인트가 차감됩니다.|退货商品的积分将被扣除。',
      ],
    ],
  },
  {
    header: 'Shipping|Livraison|配送|배송|配送',
    paragraphs: [
      [
        'Priority|Priorité|優先|우선|优先',
        'Your parcels leave first.|Vos colis partent en premier.|お荷物を優先して発送します。|주문이 먼저 발송됩니다.|您的包裹优先发出。',
      ],
    ],
  },
];

/**
 * Builds new objects at each call and keeps the order of the sections and paragraphs, which is the
 * order of the answer.
 */
export const servicesIn = (languageCode: string) =>
  sections.map(({ header, paragraphs }) => ({
    header: textIn(languageCode, header),
    paragraphs: paragraphs.map(([title, content]) => ({
      title: textIn(languageCode, title),
      content: textIn(languageCode, content),
    })),
  }));

/**
 * The path ends both the id and the URL of a link, so changing it changes both.
 */
const pages = {
  info: {
    title: 'About the program|À propos du programme|プログラムについて|프로그램 안내|计划介绍',
    path: 'program-info',
  },
  faq: {
    title: 'Questions and answers|Questions et réponses|よくあるご質問|자주 묻는 질문|常见问题',
    path: 'faq',
  },
};

/** Personal shopping has pages of its own. */
export function linksOf({ levelId }: Customer, languageCode: string, countryCode: string) {
  // Goes into the ids as well as the URLs: a customer at level PS gets the id loyalty-ps-faq, and
  // one at another level gets loyalty-korvel-plus-faq.
  const program = levelId === 'PS' ? 'ps' : 'korvel-plus';
  // Only the country is put in lower case, so fr with CA gives fr-ca. The language code is used as
  // it comes.
  const site = `https://www.korvel.example/${languageCode}-${countryCode.toLowerCase()}`;
  // Only French has path segments of its own. The other languages share the English ones, although
  // their link texts are translated.
  const care = languageCode === 'fr' ? 'assistance-a-la-clientele' : 'customer-service';
  const terms = languageCode === 'fr' ? 'conditions' : 'terms-conditions';
  return [
    ...Object.values(pages).map(({ title, path }) => ({
      id: `loyalty-${program}-${path}`,
      text: textIn(languageCode, title),
      url: `${site}/${care}/${program}/${path}`,
    })),
    {
      id: 'terms-and-conditions',
      text: textIn(
        languageCode,
        'Terms and conditions|Conditions générales|利用規約|이용 약관|条款与条件',
      ),
      url: `${site}/${terms}`,
    },
  ];
}
