import type { TextStyle } from 'react-native';

import { isAndroid, px2dp, text6 } from '@/app/theme';

/** Font sizes in design pixels, by step. */
export const regularSizes = { 1: 42, 2: 36, 3: 32, 4: 28, 5: 26, 6: 24, 7: 20 } as const;
export const semiboldSizes = { 1: 42, 2: 36, 3: 32, 4: 28, 5: 24, 6: 20 } as const;

type Steps = Readonly<Record<number, number | undefined>>;

const styleIn =
  (steps: Steps, fontWeight: TextStyle['fontWeight']) =>
  (size?: number | string, color: string = text6): TextStyle => {
    const step = steps[Number(size)];
    const fontSize = step && px2dp(step);
    return { fontWeight, color, ...(fontSize && { fontSize, lineHeight: Math.round(fontSize * 1.5) }) };
  };

export const regularSizeStyle = styleIn(regularSizes, '400');
export const semiboldStyle = styleIn(semiboldSizes, isAndroid ? 'bold' : '600');
