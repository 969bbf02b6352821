import { Fragment } from 'react';
import Svg, { Circle, Defs, Ellipse, G, Line, LinearGradient, Path, Polygon, Rect, Stop, Text } from 'react-native-svg';
import { fonts } from '#/ui/theme/CommonStyles';

// One house on one day: the roof fills as the project goes on, and the sun rises with it.
const skies: [top: string, horizon: string][] = [
  ['#F7C9A3', '#FDF0E0'],
  ['#BFE0EC', '#F3F8EE'],
  ['#9FD3EA', '#EAF6F4'],
  ['#8ECAE6', '#E6F4F7'],
  ['#8ECAE6', '#FBF3DD'],
  ['#7CC0DF', '#FFF2C9'],
];
const suns: [x: number, y: number][] = [
  [70, 252],
  [92, 170],
  [140, 108],
  [200, 82],
  [258, 92],
  [306, 106],
];

// The roof leans towards us: a place on it, across and down, each from 0 to 1.
const onRoof = (across: number, down: number) => {
  const left = 108 - 44 * down;
  const right = 292 + 44 * down;
  return `${left + (right - left) * across},${206 + 88 * down}`;
};

const panels = Array.from({ length: 10 }, (_, index) => {
  const across = 0.07 + 0.175 * (index % 5);
  const down = index < 5 ? 0.1 : 0.53;
  return [
    onRoof(across, down),
    onRoof(across + 0.16, down),
    onRoof(across + 0.16, down + 0.38),
    onRoof(across, down + 0.38),
  ].join(' ');
});

/** The picture of a slide, numbered from 1. */
export function Scene({ id }: { id: number }) {
  const [top, horizon] = skies[id - 1]!;
  const [x, y] = suns[id - 1]!;
  const built = [0, 0, 0, 0, 6, 10][id - 1]!;
  return (
    <Svg width="100%" height="100%" viewBox="0 0 400 460" preserveAspectRatio="xMidYMax meet">
      <Defs>
        <LinearGradient id={`sky${id}`} x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0" stopColor={top} />
          <Stop offset="0.8" stopColor={horizon} />
        </LinearGradient>
      </Defs>
      <Rect x="-400" y="-600" width="1200" height="1060" fill={`url(#sky${id})`} />
      <Circle cx={x} cy={y} r="62" fill="#FFC845" opacity="0.25" />
      <Circle cx={x} cy={y} r="38" fill="#FFC845" />
      <Ellipse cx="20" cy="450" rx="700" ry="104" fill="#9CCBA5" />
      <Ellipse cx="420" cy="470" rx="700" ry="104" fill="#6FB08A" />

      <G>
        <Rect x="336" y="300" width="10" height="80" fill="#8A6A4A" />
        <Circle cx="341" cy="282" r="34" fill="#2F8F6B" />
        <Rect x="88" y="294" width="224" height="96" fill="#FFFFFF" />
        <Rect x="88" y="294" width="224" height="10" fill="#D9E4DF" />
        {[116, 246].map(left => (
          <Rect key={left} x={left} y="322" width="38" height="34" rx="3" fill={id === 6 ? '#FFD873' : '#BFD9E3'} />
        ))}
        <Rect x="182" y="326" width="36" height="64" rx="3" fill="#0B6E4F" />
        <Polygon points={[onRoof(0, 0), onRoof(1, 0), onRoof(1, 1), onRoof(0, 1)].join(' ')} fill="#B5654A" />
      </G>

      {id >= 3 &&
        panels.map((points, index) =>
          index < built ? (
            <Polygon key={points} points={points} fill="#1D4E89" stroke="#A9C9E6" strokeWidth="1.5" />
          ) : (
            <Polygon
              key={points}
              points={points}
              fill="#FFFFFF"
              fillOpacity="0.22"
              stroke="#FFFFFF"
              strokeWidth="1.5"
              strokeDasharray="4 3"
            />
          ),
        )}
      <Extra id={id} />
    </Svg>
  );
}

const dark = '#1D2B26';

/** What the slide is about, beside the house. */
function Extra({ id }: { id: number }) {
  if (id === 2) {
    return (
      <>
        <Polygon
          points={[onRoof(0, 0), onRoof(1, 0), onRoof(1, 1), onRoof(0, 1)].join(' ')}
          fill="none"
          stroke="#FFFFFF"
          strokeWidth="3"
          strokeDasharray="7 5"
        />
        {[onRoof(0, 0), onRoof(1, 0), onRoof(1, 1), onRoof(0, 1)].map(corner => {
          const [cx, cy] = corner.split(',');
          return <Circle key={corner} cx={cx} cy={cy} r="6" fill="#FFFFFF" stroke="#0B6E4F" strokeWidth="3" />;
        })}
        <Label x={200} y={186} text="11.4 m" />
      </>
    );
  }
  if (id === 4) {
    return (
      <G transform="rotate(5 318 190)">
        <Rect x="270" y="128" width="98" height="126" rx="8" fill="#FFFFFF" stroke="#D9E4DF" strokeWidth="2" />
        <Circle cx="296" cy="156" r="15" fill="#0B6E4F" />
        <Text x="296" y="162" fontSize="18" fontFamily={fonts.bold} textAnchor="middle" fill="#FFFFFF">
          ₹
        </Text>
        {[150, 162].map(y => (
          <Line key={y} x1="320" x2="354" y1={y} y2={y} stroke="#BFD0C9" strokeWidth="5" strokeLinecap="round" />
        ))}
        {[188, 204, 220].map(y => (
          <Line key={y} x1="286" x2="352" y1={y} y2={y} stroke="#D9E4DF" strokeWidth="5" strokeLinecap="round" />
        ))}
        <Path d="M288 238l8 7 14-15" stroke="#0B6E4F" strokeWidth="4" fill="none" strokeLinecap="round" />
      </G>
    );
  }
  if (id === 5) {
    return (
      <>
        <Line x1="66" y1="392" x2="104" y2="262" stroke="#7A5B3A" strokeWidth="5" strokeLinecap="round" />
        <Line x1="88" y1="398" x2="126" y2="268" stroke="#7A5B3A" strokeWidth="5" strokeLinecap="round" />
        {[0, 1, 2, 3, 4].map(step => (
          <Line
            key={step}
            x1={72 + step * 7}
            y1={374 - step * 24}
            x2={93 + step * 7}
            y2={380 - step * 24}
            stroke="#7A5B3A"
            strokeWidth="4"
          />
        ))}
      </>
    );
  }
  if (id === 6) {
    return (
      <>
        <Path
          d="M62 172c0-14 11-24 24-24h72c13 0 24 10 24 24v28c0 13-11 24-24 24H86c-13 0-24-11-24-24z"
          fill="#FFFFFF"
        />
        {[14, 24, 34, 28, 18].map((height, index) => (
          <Rect
            key={index}
            x={82 + index * 17}
            y={212 - height}
            width="11"
            height={height}
            rx="3"
            fill={index === 2 ? '#FFC845' : '#0B6E4F'}
          />
        ))}
        <Text x="122" y="170" fontSize="13" fontFamily={fonts.bold} textAnchor="middle" fill={dark}>
          24.6 kWh
        </Text>
      </>
    );
  }
  return <Fragment />;
}

function Label({ x, y, text }: { x: number; y: number; text: string }) {
  return (
    <>
      <Rect x={x - 34} y={y - 18} width="68" height="26" rx="13" fill="#0B6E4F" />
      <Text x={x} y={y} fontSize="14" fontFamily={fonts.bold} textAnchor="middle" fill="#FFFFFF">
        {text}
      </Text>
    </>
  );
}
