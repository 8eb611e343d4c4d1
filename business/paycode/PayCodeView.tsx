import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import QRCode from 'react-native-qrcode-svg';

import { Colors, px2dp } from '@/app/theme';
import { Spinner, Text, Touchable } from '@/common';
import { Picture } from '@/images';

import type { PayCodeState } from './PayCodeController';

type PayCodeViewProps = Pick<PayCodeState, 'phase' | 'text'> & {
  size?: number;
  /** Called when the user taps the code, or its square if there is no code. */
  onReplace: () => unknown;
  /** If true, a tap does not replace the code. */
  staysValid?: boolean;
  /** Shown on top of the code. */
  children?: ReactNode;
};

/** The square with the pay code, or with the reason why there is none. */
export const PayCodeView = ({ phase, text, size = px2dp(416), onReplace, staysValid, children }: PayCodeViewProps) => (
  <Touchable
    accessibilityRole="button"
    accessibilityLabel={phase === 'shown' ? (staysValid ? '付款码' : '付款码，点击刷新') : undefined}
    activeOpacity={1}
    disabled={phase === 'asking' || phase === 'pending' || (staysValid && phase === 'shown')}
    onPress={() => void onReplace()}
    style={[styles.square, { width: size, height: size }]}
  >
    {phase === 'shown' ? <QRCode value={text || ' '} size={size} color="#191919" /> : null}
    {/* Don't use `Loading` here: right after it disappears, the app may ignore repeated taps, even on the back
        button. This would happen often, because new codes load automatically. */}
    {phase === 'asking' ? <Spinner /> : null}
    {phase === 'pending' ? (
      <>
        <Picture name="iconWaitingYellowLight" size={px2dp(120)} />
        <Text style={styles.title}>正在核销中... </Text>
      </>
    ) : null}
    {phase === 'failed' || phase === 'ended' ? (
      <>
        <Picture name="iconRefreshBlue" size={px2dp(64)} />
        <Text style={styles.title}>{phase === 'failed' ? '付款码获取失败' : '付款码已使用'}</Text>
        <Text style={styles.hint}>点击刷新</Text>
      </>
    ) : null}
    {children}
  </Touchable>
);

const styles = StyleSheet.create({
  square: { alignItems: 'center', justifyContent: 'center', backgroundColor: Colors.fill1 },
  title: { marginTop: px2dp(20), fontSize: px2dp(30), fontWeight: '500', color: Colors.text5 },
  hint: { marginTop: px2dp(8), fontSize: px2dp(26), color: Colors.text3 },
});
