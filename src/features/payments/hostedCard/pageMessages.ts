import { parseRecord } from '../../../base/logs/unknownRecord';
import { settings } from '../../../base/settings/settings';
import type { WebMessage } from '../../../platform/webView/contract';
import { originOf } from './hostedUrls';

/** The types of messages from the page around the card fields. */
export enum EMessageType {
  LOG = 'log',
  ON_JAVASCRIPT_ERROR = 'onJavascriptError',
  ON_LOAD_COMPLETE = 'onLoadCompleted',
  ON_CC_DIGITS_SUCCESS = 'onCCDigitsSuccess',
  ON_CVV_DIGITS_SUCCESS = 'onCVVDigitsSuccess',
  ON_CC_PRELIMINARY_SUCCESS = 'onCCPreliminarySuccess',
  ON_CVV_PRELIMINARY_SUCCESS = 'onCVVPreliminarySuccess',
  ON_SUCCESS = 'onSuccess',
  ON_ERROR = 'onError',
}

export type PageMessage = { type: string; data: string };

/** Accepts only messages from the page itself: HPCI's iframe could post to the app, too. */
export function parsePageMessage({ data, url }: WebMessage): PageMessage | undefined {
  if (!data || originOf(url) !== originOf(settings.websiteUrl)) return undefined;
  const message = parseRecord(data);
  return typeof message.type === 'string'
    ? { type: message.type, data: typeof message.data === 'string' ? message.data : '' }
    : undefined;
}
