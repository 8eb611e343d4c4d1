/*
 * Builds text styles from a table of design sizes; one factory serves both weights.
 */
import type { TextStyle } from 'react-native';

import { isAndroid, px2dp, text6 } from '@/app/theme';

/** Font sizes in design pixels, by step. */
export const regularSizes = { 1: 42, 2: 36, 3: 32, 4: 28, 5: 26, 6: 24, 7: 20 } as const;
export const semiboldSizes = { 1: 42, 2: 36, 3: 32, 4: 28, 5: 24, 6: 20 } as const;

type FontSizes = Readonly<Record<number, number | undefined>>;

const createSizeStyleGetter =
  (fontSizes: FontSizes, fontWeight: TextStyle['fontWeight']) =>
  (size?: number | string, color: string = text6): TextStyle => {
    // `Number` makes '4' and 4 find the same entry, 28. A missing or unknown step, such as 7 in
    // the semibold table, gives undefined, and the style then sets neither size nor line height.
    const designSize = fontSizes[Number(size)];
    const fontSize = designSize && px2dp(designSize);
    return { fontWeight, color, ...(fontSize && { fontSize, lineHeight: Math.round(fontSize * 1.5) }) };
  };

export const regularSizeStyle = createSizeStyleGetter(regularSizes, '400');
export const semiboldStyle = createSizeStyleGetter(semiboldSizes, isAndroid ? 'bold' : '600');
