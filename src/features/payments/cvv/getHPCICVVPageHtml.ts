import { settings } from '../../../base/settings/settings';
import { getHostedPageHtml, reportToApp, toFrameUrl } from '../hostedCard/hostedPage';

/** The page on which customers type the code of a saved card. HPCI knows the card by its token. */
export const getHPCICVVPageHtml = (host: string, creditCardNumber: string): string =>
  getHostedPageHtml({
    host,
    frameAddress: toFrameUrl(host, {
      pgmode1: 'prod',
      locationName: 'mobileSavedPayments',
      sid: settings.hpciSid,
      pluginMode: 'jq1',
      fullParentHost: settings.websiteUrl,
      reportCVVDigits: 'Y',
      enableEarlyToken: 'Y',
      reportCCFieldName: 'ccNum',
      reportCVVFieldName: 'ccCVV',
      ccFrameName: 'cvvframe',
      enableTokenDisplay: 'Y',
      ccNumToken: encodeURIComponent(creditCardNumber),
    }),
    script: [
      reportToApp('onSuccess'),
      // If the code is valid, this requests its token. HPCI then passes the token to the function above.
      reportToApp('onCVVPreliminarySuccess', "if (hpciCVVValidValue === 'Y') sendHPCIMsg();"),
    ].join('\n'),
  });
