import { hostedFieldEvents, type HostedReportType } from './hostedFieldEvents';
import { EMessageType } from './pageMessages';

/** Escapes a value for an inline `<script>`. */
export const toScriptValue = (value: string): string =>
  JSON.stringify(value).replace(
    /[<\u2028\u2029]/g,
    (mark) => `\\u${mark.charCodeAt(0).toString(16).padStart(4, '0')}`,
  );

const toAttribute = (text: string) => text.replaceAll('&', '&amp;').replaceAll('"', '&quot;');

/** The URL of HPCI's iframe. Callers encode the values of `options` if necessary. */
export const toFrameUrl = (host: string, options: { readonly [name: string]: string }) =>
  `${host}/iSynSApp/showPxyPage!ccFrame.action?${Object.entries(options)
    .map(([name, value]) => `${name}=${value}`)
    .join('&')}`;

/**
 * Returns the source code of the function that HPCI calls for an event. The function runs the code in
 * `before`, then posts the event to the app.
 */
export const reportToApp = (type: HostedReportType, before = '') => {
  const { callback, fields } = hostedFieldEvents[type];
  return `function ${callback}(${fields.join(', ')}) {
  ${before}
  send('${type}', JSON.stringify({ ${fields.map((name) => `${name}: ${name}`).join(', ')} }));
}`;
};

type HostedPage = {
  host: string;
  frameAddress: string;
  /** Code that only this page needs. */
  script: string;
};

/**
 * The page contains HPCI's iframe, in which customers type their card. HPCI's scripts call the page's
 * functions by name. The page's code isn't compiled for old phones, so it can't use newer JavaScript.
 */
export const getHostedPageHtml = ({
  host,
  frameAddress,
  script,
}: HostedPage): string => `<!doctype html>
<html>
<head>
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1, user-scalable=no">
<script src="${host}/WBSStatic/site60/proxy/js/jquery-1.4.1.min.js"></script>
<script src="${host}/WBSStatic/site60/proxy/js/hpci-cciframe-1.0.js"></script>
<script src="${host}/WBSStatic/site60/proxy/js/jquery.ba-postmessage.2.0.0.min.js"></script>
<style>
html, body, #ccframe {
  margin: 0;
  padding: 0;
  width: 100%;
  height: 100%;
  font-size: 14.4px;
  font-family: "Helvetica Neue", Helvetica, Arial, sans-serif;
}
</style>
<script>
var hpciCCFrameHost = ${toScriptValue(host)};
var hpciCCFrameFullUrl = ${toScriptValue(frameAddress)};
var hpciCCFrameName = 'ccframe';

function send(type, data) {
  if (window.ReactNativeWebView) {
    window.ReactNativeWebView.postMessage(JSON.stringify({ type: type, data: data }));
  }
}
window.onerror = function (message, url, line, columnNo, error) {
  send('${EMessageType.ON_JAVASCRIPT_ERROR}', 'msg: ' + message + ' | line: ' + line + ' | url: ' + url +
    ' | columnNo: ' + columnNo + ' | error: ' + error);
};
function handleLoad() {
  receiveHPCIMsg();
  sendHPCIChangeStyleMsg('top-region', 'flex-direction', 'column');
  sendHPCIChangeStyleMsg('bottom-region', 'flex-direction', 'column');
  send('${EMessageType.ON_LOAD_COMPLETE}');
}
function hpciSiteErrorHandler(code, message) {
  send('${EMessageType.LOG}', 'hpciSiteErrorHandler');
  send('${EMessageType.LOG}', 'code: ' + code);
  send('${EMessageType.LOG}', 'message: ' + message);
  send('${EMessageType.ON_ERROR}', message);
}
${reportToApp('onCCDigitsSuccess')}
${reportToApp('onCVVDigitsSuccess')}
${reportToApp('onCCPreliminarySuccess')}
${script}
// Without the host's scripts, the frame may never say that it has loaded.
if (!window.receiveHPCIMsg) throw new Error('The scripts of the card fields are missing');
</script>
</head>
<body>
<iframe id="ccframe" name="ccframe" src="${toAttribute(frameAddress)}" onload="handleLoad()" frameborder="0" scrolling="no">Iframe not supported.</iframe>
</body>
</html>`;
