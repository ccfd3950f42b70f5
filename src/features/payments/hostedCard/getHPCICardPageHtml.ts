/*
 * Builds the page for a new card from the shared HTML, an iframe address with this page's options,
 * and two extra script functions. The handler for a finished security code is added here and not
 * in the shared HTML, because the page for saved cards runs code of its own in it first.
 */
import { settings } from '../../../base/settings/settings';
import { getHostedPageHtml, reportToApp, toFrameUrl } from './hostedPage';

/**
 * The app calls this by name. Hiding comes first, so that an unchanged type ends up visible. For
 * example, unknown and visa set na-img to 0, then visa-img to 1.
 */
const changeCardType = `function changeCardType(previousType, type) {
  function imageOf(name) {
    return (!name || name === 'unknown' ? 'na' : name) + '-img';
  }
  sendHPCIChangeStyleMsg(imageOf(previousType), 'opacity', '0');
  sendHPCIChangeStyleMsg(imageOf(type), 'opacity', '1');
}`;

/** Returns the HTML of the page where customers enter a new card. */
export const getHPCICardPageHtml = (
  host: string,
  language: 'en_CA' | 'fr_CA',
  isAmexSupported: boolean,
): string =>
  getHostedPageHtml({
    host,
    frameAddress: toFrameUrl(host, {
      pgmode1: 'prod',
      locationName: isAmexSupported ? 'mobilev3withamex' : 'mobilev2',
      sid: settings.hpciSid,
      pluginMode: 'jq1',
      fullParentHost: settings.websiteUrl,
      formatCCDigits: 'Y',
      formatCCDigitsDelimiter: '%20',
      reportCCDigits: 'Y',
      reportCVVDigits: 'Y',
      enableEarlyToken: 'Y',
      reportFormFields: 'holderName;expiryMonth;expiryYear',
      reportCCFieldName: 'ccNum',
      reportCVVFieldName: 'ccCVV',
      ccFrameName: 'ccframe',
      lang: language,
    }),
    script: `${changeCardType}\n${reportToApp('onCVVPreliminarySuccess')}`,
  });
