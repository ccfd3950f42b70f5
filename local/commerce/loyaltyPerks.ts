import type { Customer } from './commerceState';

type Perk = {
  id: string;
  type: 'copy_code' | 'shop_now' | 'view_collection';
  levels: string[];
  title: string;
  description: string;
  action: string;
};

const PRIVATE = ['3', 'VIP', 'CONCIERGE'];

// All texts are written as "English|French|Japanese|Korean|Chinese".
const perks: Perk[] = [
  {
    id: 'EXCLUSIVE_DISCOUNTS',
    type: 'copy_code',
    levels: ['2', 'PS', ...PRIVATE],
    title:
      '10% with WELCOME10|10 % avec WELCOME10|WELCOME10で10%オフ|WELCOME10으로 10% 할인|WELCOME10 九折',
    description:
      'Off every piece at full price, whenever you like.|Sur tous les articles à prix courant, quand vous voulez.|定価の商品すべてに、いつでもご利用いただけます。|모든 정가 상품에 언제든지 사용하세요.|所有正价商品随时可用。',
    action: 'Enter at checkout|À saisir à la caisse|お会計で入力|결제 시 입력|结账时输入',
  },
  {
    id: 'PRIVATE_SALE_EARLY_ACCESS',
    type: 'shop_now',
    levels: ['2', ...PRIVATE],
    title:
      'The private sale, a day early|La vente privée, un jour plus tôt|プライベートセール先行入場|프라이빗 세일 하루 먼저|提前一天的私人特卖',
    description:
      'Choose before everybody else does.|Choisissez avant tout le monde.|どなたよりも早くお選びいただけます。|누구보다 먼저 골라 보세요.|抢先挑选。',
    action: 'Shop now|Magasiner|今すぐ見る|지금 쇼핑하기|立即选购',
  },
  {
    id: 'EXCLUSIVE_PRODUCT_ACCESS',
    type: 'view_collection',
    levels: ['2', ...PRIVATE],
    title: 'Reserved pieces|Pièces réservées|会員限定アイテム|회원 전용 상품|会员专属单品',
    description:
      'Kept back for members of your level.|Gardées pour les membres de votre niveau.|お客様のレベルのためにお取り置きしています。|회원님 등급을 위해 남겨 두었습니다.|为您的等级保留。',
    action: 'View collection|Voir la collection|コレクションを見る|컬렉션 보기|查看系列',
  },
  {
    id: 'VIP_PRIVATE_SALE',
    type: 'shop_now',
    levels: PRIVATE,
    title:
      'Last sizes first|Dernières tailles d’abord|最後のサイズを最初に|마지막 사이즈 우선 구매|末码优先',
    description:
      'What is nearly gone waits for you until the evening.|Ce qui part vite vous attend jusqu’au soir.|残りわずかな商品を夕方までお取り置きします。|품절 임박 상품을 저녁까지 보관해 드립니다.|即将售罄的单品为您保留至傍晚。',
    action: 'Shop now|Magasiner|今すぐ見る|지금 쇼핑하기|立即选购',
  },
  {
    id: 'EXCLUSIVE_OFFERS',
    type: 'view_collection',
    levels: PRIVATE,
    title: 'The archive|Les archives|アーカイブ|아카이브|典藏',
    description:
      'Pieces of earlier seasons, at their last price.|Des pièces de saisons passées, à leur dernier prix.|過去シーズンの商品を最終価格で。|지난 시즌 상품을 마지막 가격으로.|过往季节单品，最后价格。',
    action: 'View collection|Voir la collection|コレクションを見る|컬렉션 보기|查看系列',
  },
];

export const perksOf = ({ levelId }: Customer) =>
  perks.filter(({ levels }) => levels.includes(levelId));
