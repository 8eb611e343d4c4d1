import { type ReactNode, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { useEffectOnce } from '@/app/host';

import { Loading } from '../loading/Loading';

type DelayChartProps = {
  /** Milliseconds. */
  delay?: number;
  /** Height to reserve until the content appears. If it is not set, no spinner is shown. */
  height?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** Renders expensive content a moment after the page has opened, so that the page opens smoothly. */
export function DelayChart({ delay, height = 0, style, children }: DelayChartProps) {
  const [isShown, setIsShown] = useState(false);
  useEffectOnce(() => {
    const timer = setTimeout(() => setIsShown(true), delay || 500);
    return () => clearTimeout(timer);
  });

  if (isShown) return <View style={style}>{children}</View>;
  return (
    <View style={[{ height, alignItems: 'center', justifyContent: 'center' }, style]}>
      {height ? <Loading /> : null}
    </View>
  );
}
