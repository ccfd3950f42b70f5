import type { ComponentType } from 'react';

import {
  AmexMark,
  DinersClubMark,
  DiscoverMark,
  JcbMark,
  MasterCardMark,
  UnionPayMark,
  VisaMark,
} from './cardMarks';
import {
  CardGlyph,
  CardWithCodeGlyph,
  ChevronGlyph,
  CloseGlyph,
  GreySquareGlyph,
  MoreGlyph,
  PadlockGlyph,
  SquareGlyph,
  WebLinkGlyph,
} from './glyphs';
import { AlipayMark, ApplePayMark, KlarnaMark, PayPalMark } from './paymentMarks';
import { ESvg } from './svgNames';

const drawings: Record<ESvg, ComponentType> = {
  [ESvg.ALIPAY]: AlipayMark,
  [ESvg.APPLE]: ApplePayMark,
  [ESvg.CARD]: CardGlyph,
  [ESvg.CARD_AMEX]: AmexMark,
  [ESvg.CARD_CVV]: CardWithCodeGlyph,
  [ESvg.CARD_DINERS_CLUB]: DinersClubMark,
  [ESvg.CARD_DISCOVER]: DiscoverMark,
  [ESvg.CARD_JCB]: JcbMark,
  [ESvg.CARD_MC]: MasterCardMark,
  [ESvg.CARD_UNIONPAY]: UnionPayMark,
  [ESvg.CARD_VISA]: VisaMark,
  [ESvg.CHEVRON]: ChevronGlyph,
  [ESvg.CLOSE]: CloseGlyph,
  [ESvg.KLARNA]: KlarnaMark,
  [ESvg.MORE]: MoreGlyph,
  [ESvg.PAYPAL]: PayPalMark,
  [ESvg.SECURE_CHECKOUT]: PadlockGlyph,
  [ESvg.SQUARE]: SquareGlyph,
  [ESvg.SQUARE_GRAYED]: GreySquareGlyph,
  [ESvg.WEBLINK]: WebLinkGlyph,
};

/** The component of each `ESvg` value. `Partial`, because `Icon` looks up any text. */
export const svgIcons: Partial<Record<string, ComponentType>> = drawings;
