import set from '@iconify-json/ph/icons.json';

const icons: Record<string, { body: string } | undefined> = set.icons;

/** The light and the dark shade of each color. */
const palette: Record<string, [string, string]> = {
  blue: ['#6EA0FF', '#2A64F4'],
  indigo: ['#9A9CFF', '#5B5BE6'],
  green: ['#5FD99A', '#17A860'],
  teal: ['#4FDAD3', '#0A9FA3'],
  orange: ['#FFC064', '#FB7D14'],
  red: ['#FF9C84', '#EE4A33'],
};

/** Returns a glyph of the icon set. It is 256 wide and 256 high. */
function getGlyph(name: string, style: 'fill' | 'duotone') {
  const icon = icons[`${name}-${style}`];
  if (!icon) throw new Error(`The icon set has no icon called ${name}-${style}`);
  return icon.body;
}

type ColorPair = [light: string, dark: string];

const createSvg = (width: number, height: number, [light, dark]: ColorPair, content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">
<defs><linearGradient id="g" x1="0" y1="0" x2="1" y2="1"><stop stop-color="${light}"/><stop offset="1" stop-color="${dark}"/></linearGradient></defs>
${content}</svg>`;

const drawIcon = (
  name: string,
  x: number,
  y: number,
  size: number,
  color = '#FFF',
  style: 'fill' | 'duotone' = 'fill',
) => `<g transform="translate(${x} ${y}) scale(${size / 256})" color="${color}">${getGlyph(name, style)}</g>`;

/**
 * Draws a truck on a mountain road. With the color "indigo", it is night, and there is a warning triangle on the road.
 */
function drawRoad(colors: ColorPair, name: string) {
  const isNight = colors[0] === palette.indigo[0];
  const [sky, farHills, nearHills, roadColor] = isNight
    ? ['#1B2547', '#2A3766', '#202B52', '#3A3F4C']
    : ['#CFE6FF', '#9CC3A5', '#6FA57D', '#6B7078'];
  return createSvg(
    960,
    720,
    colors,
    `<rect width="960" height="720" fill="${sky}"/><circle cx="760" cy="130" r="52" fill="${isNight ? '#F4EFD5' : '#FFF3C4'}"/>
<path d="M0 420 190 230 330 360 520 190 720 380 830 300 960 410V720H0Z" fill="${farHills}"/>
<path d="M0 470 260 380 480 460 700 390 960 470V720H0Z" fill="${nearHills}"/>
<path d="M0 520H960V720H0Z" fill="${roadColor}"/><path d="M20 630H180M260 630H420M500 630H660M740 630H900" stroke="#F2F2EE" stroke-width="10"/>
${drawIcon(name, 250, 240, 400, '#F4F6F8')}${isNight ? drawIcon('warning', 700, 470, 110, '#FFA640') : ''}`,
  );
}

/** Draws a thing, such as a tire, on a workbench. */
const drawItem = (colors: ColorPair, name: string) =>
  createSvg(
    960,
    720,
    colors,
    `<rect width="960" height="720" fill="#E9ECEF"/><path d="M0 540H960V720H0Z" fill="#C9CED4"/>
<ellipse cx="480" cy="575" rx="230" ry="24" fill="#A4ABB3"/>${drawIcon(name, 270, 150, 420, colors[1], 'duotone')}`,
  );
/** The things that are photographed on a road. */
const roadGlyphs = ['truck', 'truck-trailer', 'shipping-container', 'gas-pump', 'charging-station'];

/** The text on a paper slip: its heading, its stamp and its lines. */
export type SlipText = [heading: string, stamp: string, ...lines: string[]];
const slipTexts: Record<string, SlipText | undefined> = {
  receipt: ['过 磅 单', '已过磅', '车号 云AD5821', '货物 袋装水泥', '毛重 48.62 吨', '皮重 16.60 吨', '净重 32.02 吨'],
  delivery: ['签 收 单', '已签收', '车号 云AD5821', '货物 袋装水泥', '实收 32.00 吨', '包装 完好', '签收人 周海波'],
  transfer: [
    '银 行 回 单',
    '已付款',
    '业务 对公转账',
    '付款银行 滇农银行',
    '收款银行 滇农银行',
    '币种 人民币',
    '状态 交易成功',
  ],
  ticket: ['票 据', '已收款', '日期 ————', '项目 ————', '数量 ————', '单价 ————', '金额 ————'],
};
export const drawSlip = ([heading, stamp, ...lines]: SlipText, colors: ColorPair = palette.blue) =>
  createSvg(
    720,
    960,
    colors,
    `<rect width="720" height="960" fill="#B98F66"/><rect x="90" y="80" width="540" height="800" rx="6" fill="#FFFDF7"/>
<text x="360" y="170" font-size="44" font-weight="700" text-anchor="middle" fill="#333">${heading}</text>
<g font-size="28" fill="#555">${lines.map((line, index) => `<text x="140" y="${260 + index * 70}">${line}</text>`).join('')}</g>
<g stroke="#DDD7C8" stroke-width="2"><path d="M140 280H580M140 350H580M140 420H580M140 490H580M140 560H580"/></g>
<g transform="rotate(-14 470 700)" fill="none" stroke="#E0412F" stroke-width="7" opacity=".8"><circle cx="470" cy="700" r="96"/>
<text x="470" y="712" font-size="34" text-anchor="middle" fill="#E0412F" stroke="none">${stamp}</text></g>`,
  );

/** How each kind of sample picture is drawn. A file id consists of the kind, a glyph and a color. */
const drawFunctionsByKind: Record<string, (colors: ColorPair, name: string) => string> = {
  menu: (colors, name) =>
    createSvg(96, 96, colors, `<rect width="96" height="96" rx="32" fill="url(#g)"/>${drawIcon(name, 20, 20, 56)}`),
  tile: (colors, name) =>
    createSvg(
      436,
      280,
      colors,
      `<rect width="436" height="280" rx="32" fill="url(#g)"/><circle cx="360" cy="220" r="130" fill="#FFF" opacity=".12"/>
${drawIcon(name, 250, 110, 160, '#FFF', 'duotone')}`,
    ),
  logo: (colors, name) =>
    createSvg(160, 160, colors, `<rect width="160" height="160" fill="url(#g)"/>${drawIcon(name, 32, 32, 96)}`),
  avatar: (colors, name) =>
    createSvg(160, 160, colors, `<rect width="160" height="160" fill="url(#g)"/>${drawIcon(name, 8, 24, 144)}`),
  document: (colors, name) =>
    createSvg(
      660,
      420,
      colors,
      `<rect width="660" height="420" rx="20" fill="#F4F7FC"/><rect x="60" y="50" width="300" height="30" rx="15" fill="url(#g)"/>
<path d="M60 140H400M60 200H360M60 260H400M60 320H300" stroke="#C6D2E6" stroke-width="18" stroke-linecap="round"/>
<rect x="450" y="110" width="160" height="210" rx="10" fill="#FFF" stroke="#C6D2E6"/>${drawIcon(name, 470, 150, 120, colors[1])}`,
    ),
  photo(colors, name) {
    if (slipTexts[name]) return drawSlip(slipTexts[name], colors);
    return roadGlyphs.includes(name) ? drawRoad(colors, name) : drawItem(colors, name);
  },
};

/** The sample photo of a container number. The app refers to it by this id. */
const pictureNames: Record<string, string | undefined> = {
  A2402EC2648240B88628D9A0FCA36412: 'photo_shipping-container_orange',
};

/** Returns a sample picture such as "menu_truck_blue", or undefined for the ids of uploaded files. */
export function drawSamplePicture(id: string): string | undefined {
  const [, kind, name, colorName] = /^([a-z]+)_([a-z-]+)_([a-z]+)$/.exec(pictureNames[id] ?? id) ?? [];
  return drawFunctionsByKind[kind] && palette[colorName] && drawFunctionsByKind[kind](palette[colorName], name);
}
