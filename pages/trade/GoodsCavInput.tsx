/*
 * Takes a pick-up code, typed or supplied through the route, and opens the matching order. The
 * form keeps an editable copy of the code, and the page gives it a new key when the route brings a
 * different code. Scanning happens on another page, which returns its result as the
 * verificationCode parameter.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { goTo, type ScreenProps, tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { BoxInput, QVHeader, Text, Touchable, WideButton } from '@/common';
import { Picture } from '@/images';

import { openPickUpOrder } from './pickUps';

/**
 * initialCode is read only when the form mounts. Later changes to the prop have no effect by
 * themselves, which is why the caller also uses the code as the key.
 */
function CodeForm({ initialCode }: { initialCode: string }) {
  const [code, setCode] = useState(initialCode);
  // Surrounding spaces are ignored: ' A12 ' searches for 'A12', and a code made of spaces alone
  // gives the tip instead of a search.
  const search = () => (code.trim() ? openPickUpOrder(code.trim()) : tip('请输入提货码'));
  return (
    <>
      <BoxInput
        accessibilityLabel="提货码"
        value={code}
        placeholder="请输入提货码"
        autoCapitalize="none"
        autoCorrect={false}
        onChangeText={setCode}
        right={
          <Touchable
            accessibilityRole="button"
            accessibilityLabel="扫码"
            onPress={() => goTo('GoodsCavScan')}
            style={styles.scanButton}
          >
            <Picture name="iconScanCodeBlack" size={px2dp(44)} />
          </Touchable>
        }
        style={styles.field}
      />
      <WideButton text="查询订单" onClick={search} />
    </>
  );
}

/** The page where a merchant's staff enter or scan a buyer's pick-up code. */
export function GoodsCavInput({ route }: ScreenProps<'GoodsCavInput'>) {
  // Without a code the form starts empty, and without an alliance name the general title is used.
  const { verificationCode = '', allianceData } = route.params;
  return (
    <View style={styles.page}>
      <QVHeader title="提货核销" />
      <View style={styles.card}>
        <Text style={styles.title}>{allianceData?.allianName || '录入提货码'}</Text>
        <Text style={styles.note}>买家的提货码在其订单详情中，核对商品后再确认核销</Text>
        <CodeForm key={verificationCode} initialCode={verificationCode} />
      </View>
    </View>
  );
}

/**
 * The field has no right padding, so the 92 by 92 scan button reaches its edge.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  card: { margin: px2dp(24), padding: px2dp(32), borderRadius: px2dp(16), backgroundColor: Colors.fill1 },
  title: { fontSize: px2dp(34), lineHeight: px2dp(48), fontWeight: 'bold', color: Colors.text6 },
  note: { marginTop: px2dp(8), fontSize: px2dp(26), lineHeight: px2dp(38), color: Colors.text3 },
  field: { marginVertical: px2dp(32), paddingRight: 0 },
  scanButton: { width: px2dp(92), height: px2dp(92), alignItems: 'center', justifyContent: 'center' },
});
