import Svg, { Circle, Path, Rect } from 'react-native-svg';

import { noShrink } from './noShrink';

const BLACK = '#000000';
const GREY = '#888888';
const LIGHT_GREY = '#B6B6B6';

export function ChevronGlyph() {
  return (
    <Svg viewBox="0 0 10 10" width="100%" height="100%" fill="none">
      <Path d="M3 0.8 7.2 5 3 9.2" stroke={BLACK} strokeWidth={0.8} />
    </Svg>
  );
}

export function CloseGlyph() {
  return (
    <Svg viewBox="0 0 11 11" width="100%" height="100%" fill="none">
      <Path d="M1 1 10 10M10 1 1 10" stroke={BLACK} strokeWidth={0.9} />
    </Svg>
  );
}

export function MoreGlyph() {
  return (
    <Svg viewBox="0 0 10 10" width="100%" height="100%" fill="none">
      <Circle cx={1.2} cy={5} r={0.9} fill={BLACK} />
      <Circle cx={5} cy={5} r={0.9} fill={BLACK} />
      <Circle cx={8.8} cy={5} r={0.9} fill={BLACK} />
    </Svg>
  );
}

export function WebLinkGlyph() {
  return (
    <Svg viewBox="0 0 11 11" width="100%" height="100%" fill="none">
      <Rect x={2} y={1} width={8} height={0.9} fill={BLACK} />
      <Rect x={9.1} y={1} width={0.9} height={8} fill={BLACK} />
      <Rect x={0.2} y={5.05} width={12} height={0.9} fill={BLACK} transform="rotate(-45 5.5 5.5)" />
    </Svg>
  );
}

export function SquareGlyph() {
  return (
    <Svg viewBox="0 0 5 5" width={5} height={5} fill="none" style={noShrink}>
      <Rect width={5} height={5} fill={BLACK} />
    </Svg>
  );
}

export function GreySquareGlyph() {
  return (
    <Svg viewBox="0 0 5 5" width={5} height={5} fill="none" style={noShrink}>
      <Rect width={5} height={5} fill={LIGHT_GREY} />
    </Svg>
  );
}

export function PadlockGlyph() {
  return (
    <Svg viewBox="0 0 10 10" width={10} height={10} fill="none" style={noShrink}>
      <Path d="M3 4.5V2.8a2 2 0 0 1 4 0V4.5" stroke={GREY} strokeWidth={0.9} />
      <Path
        d="M1.5 4.3h7V9.6h-7ZM5 5.7a0.8 0.8 0 0 0-0.4 1.5V8.3h0.8V7.2A0.8 0.8 0 0 0 5 5.7Z"
        fill={GREY}
        fillRule="evenodd"
      />
    </Svg>
  );
}

export function CardGlyph() {
  return (
    <Svg viewBox="0 0 23 15" width="100%" height="100%" fill="none">
      <Rect x={0.5} y={0.5} width={22} height={14} rx={1.5} stroke={BLACK} strokeWidth={0.9} />
      <Rect x={0.5} y={3.4} width={22} height={2.2} fill={BLACK} />
      <Rect x={3} y={9.5} width={5} height={2} fill={BLACK} />
    </Svg>
  );
}

export function CardWithCodeGlyph() {
  return (
    <Svg viewBox="0 0 27 15" width="100%" height="100%" fill="none">
      <Path
        d="M15.5 14.5H2A1.5 1.5 0 0 1 0.5 13V2A1.5 1.5 0 0 1 2 0.5H21A1.5 1.5 0 0 1 22.5 2V3.4"
        stroke={BLACK}
        strokeWidth={0.9}
      />
      <Rect x={0.5} y={3.2} width={15} height={2.2} fill={BLACK} />
      <Circle cx={20.8} cy={9} r={5.4} stroke={BLACK} strokeWidth={0.9} />
      <Path
        d="M17.3 7.9 18.2 7.3V10.8M19.8 7.8C20.2 7 21.6 7.1 21.6 8.1 21.6 8.9 20.6 9.6 19.9 10.5H21.8M22.9 7.4H24.5L23.7 8.6C25 8.7 24.9 10.6 23.6 10.6 23.2 10.6 22.9 10.4 22.7 10.1"
        stroke={BLACK}
        strokeWidth={0.6}
      />
    </Svg>
  );
}
