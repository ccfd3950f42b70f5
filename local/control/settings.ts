import { percentOff } from '../commerce/coupons';
import type { LocalSettings, LocalShop } from '../data/types';
import { checkMembers } from './checkMembers';
import type { MemberChecks } from './checkMembers';

const orNull = (check: (value: unknown) => boolean) => (value: unknown) =>
  value === null || check(value);
const text = orNull((value) => typeof value === 'string');

const oneOf = (...texts: string[]) => orNull((value) => texts.includes(String(value)));

const CHECKS: MemberChecks<LocalSettings> = {
  automaticCode: orNull((value) => typeof value === 'string' && percentOff(value) > 0),
  importantNotice: text,
  shippingMessage: text,
  cartTokenAtLogin: oneOf('kept', 'changed'),
  degradedSuccess: oneOf('with order', 'without order'),
};

export const changeSettings = ({ settings }: LocalShop, changes: unknown): LocalSettings =>
  Object.assign(settings, checkMembers('Settings', changes, CHECKS));
