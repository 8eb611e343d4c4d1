/*
 * Draws a contract's name, its description and one button. A press goes through `useGuardedPress`,
 * whose `busy` flag both disables the button and changes its caption to say that the contract is
 * being generated.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable, useGuardedPress } from '@/common';
import { Picture } from '@/images';

/**
 * `onHandleCert` may be async, as `createContract` in `ContractTypePanel` is.
 */
type ContractTypeCardProps = { certType: string; titleOne: string; onHandleCert: () => unknown };

/** Shows a type of contract, with a button that creates the contract. */
export function ContractTypeCard({ certType, titleOne, onHandleCert }: ContractTypeCardProps) {
  // The button must call `press` and not `onHandleCert` itself. A direct call would bypass the
  // guard, and a second tap could ask for a second contract.
  const { busy, press } = useGuardedPress(onHandleCert);
  return (
    <View style={styles.card}>
      <Picture name="iconTruckYellow" size={px2dp(96)} />
      <Text style={styles.kind}>{certType}</Text>
      <Text style={styles.text}>{titleOne}</Text>
      <Touchable accessibilityRole="button" disabled={busy} onPress={press} style={styles.button}>
        <Text style={styles.buttonText}>{busy ? '生成合同中...' : '立即签署'}</Text>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', padding: px2dp(40), borderRadius: px2dp(24), backgroundColor: Colors.fill1 },
  kind: { marginTop: px2dp(20), fontSize: px2dp(36), lineHeight: px2dp(50), fontWeight: 'bold' },
  text: { marginTop: px2dp(8), fontSize: px2dp(26), lineHeight: px2dp(38), color: Colors.text3, textAlign: 'center' },
  button: {
    width: px2dp(400),
    height: px2dp(88),
    marginTop: px2dp(40),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: px2dp(44),
    backgroundColor: Colors.primary4,
  },
  buttonText: { fontSize: px2dp(30), color: Colors.text1 },
});
