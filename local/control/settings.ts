import { percentOff } from '../commerce/coupons';
import type { LocalSettings, LocalShop } from '../data/types';
import { checkMembers } from './checkMembers';
import type { MemberChecks } from './checkMembers';

const orNull = (check: (value: unknown) => boolean) => (value: unknown) =>
  value === null || check(value);
const text = orNull((value) => typeof value === 'string');

const CHECKS: MemberChecks<LocalSettings> = {
  automaticCode: orNull((value) => typeof value === 'string' && percentOff(value) > 0),
  importantNotice: text,
  shippingMessage: text,
  degradedSuccess: orNull((value) => value === 'with order' || value === 'without order'),
};

export const changeSettings = ({ settings }: LocalShop, changes: unknown): LocalSettings =>
  Object.assign(settings, checkMembers('Settings', changes, CHECKS));
