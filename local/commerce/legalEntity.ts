import type { LocalCountry } from '../data/types';
import { textIn } from './texts';

const COMPANY = { companyName: 'Korvel Boutique Inc.', address: '400 Rue de la Laine, Montréal' };
const PAGES = 'https://www.korvel.example/en-de/legal';

/**
 * The company that sells. For orders to Germany, also the text of the order button, and the legal terms that
 * the app shows beside it.
 */
export function legalEntityOf({ code }: LocalCountry, languageCode: string) {
  if (code !== 'de') {
    return { ...COMPANY, legalMessage: null, legalLinks: null, placeOrderButton: null };
  }
  const say = (row: string) => textIn(languageCode, row);
  return {
    ...COMPANY,
    legalMessage: say(
      'By ordering you accept our <0>terms</0> and <1>privacy policy</1>.|En commandant, vous acceptez nos <0>conditions</0> et notre <1>politique de confidentialité</1>.|ご注文により<0>利用規約</0>と<1>プライバシーポリシー</1>に同意したものとみなされます。|주문하시면 <0>이용약관</0>과 <1>개인정보 처리방침</1>에 동의하게 됩니다.|下单即表示您同意我们的<0>条款</0>和<1>隐私政策</1>。',
    ),
    legalLinks: [
      { text: say('Terms|Conditions|利用規約|이용약관|条款'), url: `${PAGES}/terms` },
      {
        text: say('Privacy policy|Confidentialité|プライバシーポリシー|개인정보 처리방침|隐私政策'),
        url: `${PAGES}/privacy`,
      },
    ],
    placeOrderButton: {
      text: say('Order and pay|Commander et payer|注文して支払う|주문 및 결제|下单并付款'),
    },
  };
}
