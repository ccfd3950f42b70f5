import { useEffect, useImperativeHandle, useLayoutEffect, useState } from 'react';
import { View } from 'react-native';

import type { WebViewComponent } from './contract';
import { createBrowser, type FramedPage } from './createBrowser.web';

const frameStyle = { width: '100%', height: '100%', border: 0, display: 'block' } as const;

export const WebView: WebViewComponent = (props) => {
  const { source, ref, testID, style } = props;
  const [page, setPage] = useState<FramedPage>();
  const [{ adopt, start, handle, hold, loaded }] = useState(() => createBrowser(props, setPage));
  useLayoutEffect(() => adopt(props));
  useImperativeHandle(ref, () => handle, [handle]);
  // As on a phone, a new `source` object with the same content doesn't load the page again.
  const wanted = JSON.stringify(source);
  useEffect(() => start(), [start, wanted]);

  return (
    <View testID={testID} style={[{ flex: 1 }, style]}>
      {page && (
        <iframe
          key={page.number}
          ref={hold}
          title={testID ?? 'page'}
          srcDoc={page.text}
          onLoad={loaded}
          style={frameStyle}
        />
      )}
    </View>
  );
};
