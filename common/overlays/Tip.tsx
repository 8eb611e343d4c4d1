import { type ReactNode, useEffect } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { useLatest, useLayerBackKey } from '@/app/host';
import { iconAssets, Picture, type PictureSource } from '@/images';

import { Text } from '../base/Text';
import { Spinner } from '../loading/Loading';

import { TopLayer } from './TopLayer';

type TipProps = {
  visible?: boolean;
  text?: ReactNode;
  /** Whether the message blocks all touches until it is removed. */
  modal?: boolean;
  /** Milliseconds until the message disappears. With `false`, it stays. */
  time?: number | false;
  onTipDisappear?: () => void;
  /** "success", "warning", "pay", "loading", or a picture. */
  icon?: unknown;
  style?: StyleProp<ViewStyle>;
};

const icons: Record<string, PictureSource> = {
  success: iconAssets.tipSuccess,
  warning: iconAssets.tipWarning,
  pay: iconAssets.tipPay,
};

/** The picture or the spinner of a toast or progress message. */
export function TipIcon({ icon }: { icon: unknown }) {
  if (!icon) return null;
  if (icon === 'loading') return <Spinner size={32} color="#fff" />;
  const source = typeof icon === 'string' ? (icons[icon] ?? { uri: icon }) : (icon as PictureSource);
  return <Picture source={source} width={32} height={32} />;
}

/** A toast on top of the page or, with `modal`, a message that blocks the page. */
export function Tip({ visible = false, text = '', modal = false, time = 2000, onTipDisappear, icon, style }: TipProps) {
  const onTipDisappearRef = useLatest(onTipDisappear);
  useEffect(() => {
    if (!visible || time === false) return;
    const timer = setTimeout(() => onTipDisappearRef.current?.(), time);
    return () => clearTimeout(timer);
  }, [visible, time, text, icon, onTipDisappearRef]);
  useLayerBackKey(visible && modal);

  if (!visible) return null;
  return (
    <TopLayer>
      <View pointerEvents={modal ? 'auto' : 'none'} style={[styles.layer, modal && styles.dimmed, style]}>
        <View
          accessibilityRole="alert"
          accessibilityLiveRegion="assertive"
          style={[styles.box, modal && styles.modalBox, Boolean(icon) && styles.withIcon]}
        >
          <TipIcon icon={icon} />
          {text ? (
            <Text numberOfLines={3} style={styles.text}>
              {text}
            </Text>
          ) : null}
        </View>
      </View>
    </TopLayer>
  );
}

const styles = StyleSheet.create({
  // Slightly above the middle, because that is where users look, and neither the keyboard nor the spinner of a locked
  // page covers the text there.
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', paddingBottom: '30%' },
  dimmed: { backgroundColor: 'rgba(0,0,0,0.2)', paddingBottom: 0 },
  box: {
    maxWidth: '76%',
    paddingHorizontal: 18,
    paddingVertical: 12,
    borderRadius: 8,
    backgroundColor: 'rgba(20,24,33,0.82)',
    alignItems: 'center',
  },
  modalBox: { minWidth: 128, minHeight: 112, paddingVertical: 20, justifyContent: 'center' },
  withIcon: { gap: 12 },
  text: { color: '#fff', fontSize: 14, lineHeight: 21, textAlign: 'center' },
});
