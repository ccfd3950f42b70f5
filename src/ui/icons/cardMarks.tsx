import { type ReactNode, useId } from 'react';
import Svg, { Circle, Defs, G, LinearGradient, Mask, Path, Rect, Stop } from 'react-native-svg';

import { noShrink } from './noShrink';
import { textToPath } from './textToPath';

// SVG ids are shared by the whole page: with a fixed id, one card would be clipped by another card's mask.
const useDrawingId = (name: string) => `${name}${useId()}`;

function ClippedCard({ name, children }: { name: string; children: ReactNode }) {
  const mask = useDrawingId(name);
  return (
    <Svg viewBox="0 0 23 15" width="100%" height="100%" fill="none">
      <Mask id={mask}>
        <Rect width={23} height={15} rx={1.5} fill="#FFFFFF" />
      </Mask>
      <G mask={`url(#${mask})`}>{children}</G>
    </Svg>
  );
}

export function AmexMark() {
  return (
    <ClippedCard name="amex">
      <Rect width={23} height={15} fill="#FFFFFF" />
      <Rect y={3} width={23} height={9} fill="#1F72CD" />
      <Path d={textToPath('AMEX', 11.5, 5.4, 4.2)} stroke="#FFFFFF" strokeWidth={0.8} />
    </ClippedCard>
  );
}

export function MasterCardMark() {
  return (
    <ClippedCard name="masterCard">
      <Rect width={23} height={15} fill="#000000" />
      <Circle cx={5.9} cy={7.5} r={2.3} fill="#EB001B" />
      <Circle cx={11.5} cy={7.5} r={2.3} fill="#FF5F00" />
      <Circle cx={17.1} cy={7.5} r={2.3} fill="#F79E1B" />
    </ClippedCard>
  );
}

function OutlinedCard() {
  return (
    <Rect
      x={0.25}
      y={0.25}
      width={25.5}
      height={16.5}
      rx={1.75}
      fill="#FFFFFF"
      stroke="#000000"
      strokeOpacity={0.2}
      strokeWidth={0.5}
    />
  );
}

export function VisaMark() {
  return (
    <Svg viewBox="0 0 26 17" width={26} height={21} fill="none" style={noShrink}>
      <OutlinedCard />
      <Path d={textToPath('VISA', 13, 5.7, 5.6)} stroke="#172B85" strokeWidth={1.1} />
    </Svg>
  );
}

export function DiscoverMark() {
  return (
    <Svg viewBox="0 0 26 17" width={26} height={21} fill="none" style={noShrink}>
      <OutlinedCard />
      <Path d={textToPath('DISCOVER', 13, 4.6, 3)} stroke="#000000" strokeWidth={0.55} />
      <Path d="M25.5 10.5V15A1.5 1.5 0 0 1 24 16.5H9Z" fill="#FD6020" />
    </Svg>
  );
}

export function DinersClubMark() {
  return (
    <Svg viewBox="0 0 28 17" width={28} height={21} fill="none" style={noShrink}>
      <Rect width={28} height={17} rx={2} fill="#FFFFFF" />
      <Path d={textToPath('DINERS', 14, 4.4, 4.2)} stroke="#0165AC" strokeWidth={0.8} />
      <Rect x={3.6} y={11.2} width={20.8} height={1.4} fill="#0165AC" />
    </Svg>
  );
}

const greens = ['#007B40', '#148A3E', '#4DA93B', '#6CB536'];
const bands = [
  ['#1F286F', '#004E94', '#0066B1', '#006FBC'],
  ['#6C2C2F', '#882730', '#BE1833', '#DC0436'],
  greens,
  greens,
  greens,
];

export function JcbMark() {
  const gradient = useDrawingId('jcb');
  return (
    <Svg viewBox="0 0 22 17" width={26} height={21} fill="none" style={noShrink}>
      <Defs>
        {bands.map((colors, band) => (
          <LinearGradient
            key={band}
            id={`${gradient}${band}`}
            x1={2}
            y1={0}
            x2={20}
            y2={0}
            gradientUnits="userSpaceOnUse"
          >
            {colors.map((color, stop) => (
              <Stop key={color} offset={stop / (colors.length - 1)} stopColor={color} />
            ))}
          </LinearGradient>
        ))}
      </Defs>
      <Rect width={22} height={17} rx={2} fill="#FFFFFF" />
      {bands.map((_, band) => (
        <Rect
          key={band}
          x={2}
          y={2 + band * 2.6}
          width={18}
          height={2.6}
          fill={`url(#${gradient}${band})`}
        />
      ))}
      <Path d={textToPath('JCB', 11, 5.3, 6.4)} stroke="#FFFFFF" strokeWidth={1.1} />
    </Svg>
  );
}

export function UnionPayMark() {
  return (
    <Svg viewBox="0 0 28 17" width={28} height={21} fill="none" style={noShrink}>
      <Rect width={10} height={17} fill="#E21836" />
      <Rect x={9} width={10} height={17} fill="#00447C" />
      <Rect x={18} width={10} height={17} fill="#007B84" />
      <Path
        d={textToPath('UNION', 14, 3.6, 4) + textToPath('PAY', 14, 9.4, 4)}
        stroke="#FFFFFF"
        strokeWidth={0.75}
      />
    </Svg>
  );
}
