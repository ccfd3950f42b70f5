import Svg, { Path, Rect } from 'react-native-svg';

import { textToPath } from './textToPath';

export function AlipayMark() {
  return (
    <Svg viewBox="0 0 60 20" width="100%" height="100%" fill="none">
      <Rect y={1} width={18} height={18} rx={3} fill="#1677FF" />
      <Path d={textToPath('A', 9, 5, 10)} stroke="#FFFFFF" strokeWidth={1.8} />
      <Path d={textToPath('ALIPAY', 40.5, 5.8, 8.4)} stroke="#3E3A39" strokeWidth={1.3} />
    </Svg>
  );
}

export function ApplePayMark() {
  return (
    <Svg viewBox="0 0 32 20" width="100%" height="100%" fill="none">
      <Rect
        x={0.5}
        y={0.5}
        width={31}
        height={19}
        rx={2.5}
        fill="#FFFFFF"
        stroke="#000000"
        strokeWidth={1}
      />
      <Path
        d={textToPath('APPLE', 16, 4, 5) + textToPath('PAY', 16, 11, 5)}
        stroke="#000000"
        strokeWidth={0.9}
      />
    </Svg>
  );
}

export function PayPalMark() {
  return (
    <Svg viewBox="0 0 38 15" width="100%" height="100%" fill="none">
      <Path d={textToPath('PAY', 10.1, 4.2, 6.6)} stroke="#253B80" strokeWidth={1.3} />
      <Path d={textToPath('PAL', 28.3, 4.2, 6.6)} stroke="#179BD7" strokeWidth={1.3} />
    </Svg>
  );
}

export function KlarnaMark() {
  return (
    <Svg viewBox="0 0 43 17" width="100%" height="100%" fill="none">
      <Rect width={43} height={17} rx={4} fill="#FFB3C7" />
      <Path d={textToPath('KLARNA', 21.5, 5.2, 6.6)} stroke="#000000" strokeWidth={1.1} />
    </Svg>
  );
}
