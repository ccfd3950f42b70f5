// All texts are written as "English|French|Japanese|Korean|Chinese".

/**
 * `name` is for the table that compares the levels. `fullName` replaces it where the customer's own level is
 * shown.
 */
export const levels = [
  {
    id: '1',
    name: 'Level 1|Niveau 1|レベル 1|레벨 1|1级',
    description: 'First order|Dès 1 achat|初回から|첫 주문|首单起',
    from: 0,
  },
  {
    id: '2',
    name: 'Level 2|Niveau 2|レベル 2|레벨 2|2级',
    description: 'From 2,000 points|Dès 2 000 points|2,000 pt|2,000점|2,000分',
    from: 2000,
  },
  {
    id: '3',
    name: 'Level 3|Niveau 3|レベル 3|레벨 3|3级',
    description: 'From 25,000 points|Dès 25 000 points|25,000 pt|25,000점|25,000分',
    from: 25_000,
  },
  {
    id: 'PS',
    fullName: 'Personal Shopping|Shopping personnel|パーソナルショッピング|퍼스널 쇼핑|私人购物',
    name: 'Personal Shopping|Shopping personnel|PS|퍼스널 쇼핑|PS',
    description: 'Invite only|Sur invitation|招待制|초대 전용|受邀专享',
  },
  { id: 'VIP', fullName: 'VIP' },
  { id: 'CONCIERGE', fullName: 'Concierge|Conciergerie|コンシェルジュ|컨시어지|礼宾' },
];

const everybody = ['1', '2', '3', 'PS'];

export const comparedPerks = [
  {
    id: 'FIRST_TO_KNOW_UPDATES',
    name: 'News before others|Nouvelles en primeur|新着を先にお知らせ|신상품 먼저 알림|新品抢先知',
    applicableLevels: everybody,
    activeLevels: everybody,
    inviteOnly: false,
  },
  {
    id: 'PRIVATE_SALE',
    name: 'Private sales|Ventes privées|プライベートセール|프라이빗 세일|私人特卖',
    applicableLevels: ['2', '3', 'PS'],
    activeLevels: ['2', '3', 'PS'],
    inviteOnly: false,
  },
  {
    id: 'PRIORITY_CUSTOMER_SUPPORT',
    name: 'Priority customer care|Service à la clientèle prioritaire|お問い合わせの優先対応|우선 고객 상담|优先客户服务',
    applicableLevels: ['2', '3', 'PS'],
    activeLevels: ['3', 'PS'],
    inviteOnly: false,
  },
  {
    id: 'FREE_PRIORITY_SHIPPING',
    name: 'Free priority shipping|Livraison prioritaire gratuite|優先配送無料|무료 우선 배송|免费优先配送',
    applicableLevels: ['3', 'PS'],
    activeLevels: ['3', 'PS'],
    inviteOnly: false,
  },
  {
    // Announced, but not available at any level yet.
    id: 'EXCLUSIVE_CONTENT',
    name: 'Studio visits|Visites d’ateliers|アトリエ見学|아틀리에 방문|工坊参观',
    applicableLevels: ['3', 'PS'],
    activeLevels: [],
    inviteOnly: false,
  },
  {
    id: 'PERSONAL_STYLING',
    name: 'Personal styling|Stylisme personnalisé|パーソナルスタイリング|퍼스널 스타일링|私人造型',
    applicableLevels: ['PS'],
    activeLevels: ['PS'],
    inviteOnly: true,
  },
  {
    id: 'VIP_PRIVATE_SALE',
    name: 'Sales by appointment|Ventes sur rendez-vous|ご予約制セール|예약제 세일|预约特卖',
    applicableLevels: ['PS'],
    activeLevels: ['PS'],
    inviteOnly: true,
  },
];
