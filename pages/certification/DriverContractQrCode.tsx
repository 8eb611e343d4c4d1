/*
 * Shows a contract's QR code and polls the server until the company has completed the terms, then
 * opens the contract. Both ways to the contract, at once without a link or after a successful
 * poll, go through `openContract`, which acts a single time. `isWaiting` switches the polling,
 * while two refs guard against a second opening and against overlapping requests.
 */
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { useEffectOnce } from '@/app/host';
import { goTo, type ScreenProps, useInterval } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { Image, Text, useRequestTracker } from '@/common';
import { Picture } from '@/images';

import { parseBusinessId } from './parseBusinessId';

/**
 * This is the pause between polls in milliseconds, so a completed contract can go unnoticed for
 * about ten seconds.
 */
const pollIntervalMs = 10_000;

const Step = ({ number, title, text }: Record<'number' | 'title' | 'text', string>) => (
  <View style={styles.step}>
    <Text style={styles.stepTitle}>
      <Text style={styles.highlightedText}>{number}</Text>
      {` ${title}`}
    </Text>
    <Text style={styles.stepText}>{text}</Text>
  </View>
);

/**
 * Shows a QR code. The company scans it to fill in the terms of a vehicle's contract, which then opens for the user to
 * sign.
 */
export function DriverContractQrCode({ route }: ScreenProps<'DriverContractQrCode'>) {
  const { data, routerFrom } = route.params;
  // Polling needs the link, because the business id is parsed from it. Without a link the page
  // starts with polling off.
  const [isWaiting, setIsWaiting] = useState(Boolean(data?.linkUrl));
  // A ref changes at once, whereas a state update would be visible only after the next render. Two
  // calls in quick succession therefore can't both navigate.
  const hasOpenedContractRef = useRef(false);
  const requestTracker = useRequestTracker();

  // The argument is the route's own data when there is no link, and the polled contract otherwise.
  // Setting `isWaiting` to false matters because this page can stay mounted beneath the contract
  // page and would go on polling.
  function openContract(contract: typeof data) {
    if (hasOpenedContractRef.current) return;
    hasOpenedContractRef.current = true;
    setIsWaiting(false);
    goTo('ContractDetail', { data: contract, contractStatus: 2, routerFrom });
  }
  // Without a link, the company does not have to fill in anything, so the contract opens at once. It does not open
  // again when the user comes back.
  useEffectOnce(() => {
    if (!data?.linkUrl) openContract(data);
  });
  const isRequestingRef = useRef(false);
  useInterval(
    async () => {
      // A tick is skipped while the previous request is still running. If a request starts at 10 s
      // and takes 25 s, the ticks at 20 s and 30 s do nothing and the one at 40 s asks again.
      if (isRequestingRef.current) return;
      isRequestingRef.current = true;
      const bizId = parseBusinessId(data?.linkUrl);
      const reply = await requestTracker.getLatest('contract', api.contract.getContractNoByBizId({ bizId }));
      isRequestingRef.current = false;
      // Any other state, an empty reply or a failure is ignored without a message, and the next
      // tick tries again.
      if (reply?.success && reply.data?.state === 1) openContract(reply.data);
    },
    isWaiting ? pollIntervalMs : null,
  );

  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <Text style={styles.heading}>· 操作说明 ·</Text>
      <Step
        number="01."
        title="扫码完善合同"
        text="需物流企业负责对接签署电子加盟合同的人员用微信和Tarnvikapp扫描下方二维码完善合同条款"
      />
      <Step
        number="02."
        title="同意并签署"
        text="企业人员完善合同条款确定后即可生成合同，请仔细阅读合同条款，若内容无误请点击“同意并签署”按钮进行授权签字。"
      />
      {data?.qrCode ? (
        <View style={styles.frame}>
          <Picture name="scanFrame" width="100%" height="100%" style={StyleSheet.absoluteFill} />
          <Image
            accessibilityLabel="合同二维码"
            source={{ uri: `data:image/jpeg;base64,${data.qrCode}` }}
            resizeMode="contain"
            style={styles.qrCode}
          />
        </View>
      ) : null}
      <Text style={styles.hint}>
        {'请使用 '}
        <Text style={styles.highlightedText}>微信和TarnvikAPP</Text>
        {' 扫描'}
      </Text>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  content: { alignItems: 'center', padding: px2dp(30) },
  heading: { marginVertical: px2dp(24), fontSize: px2dp(34), lineHeight: px2dp(48), fontWeight: 'bold' },
  step: {
    width: '100%',
    marginBottom: px2dp(20),
    padding: px2dp(28),
    borderRadius: px2dp(16),
    backgroundColor: Colors.fill4,
  },
  stepTitle: { fontSize: px2dp(30), lineHeight: px2dp(42), fontWeight: 'bold' },
  stepText: { marginTop: px2dp(12), fontSize: px2dp(26), lineHeight: px2dp(40), color: Colors.text4 },
  highlightedText: { color: Colors.primary4 },
  frame: { marginTop: px2dp(40), padding: px2dp(20) },
  qrCode: { width: px2dp(320), height: px2dp(320) },
  hint: { marginTop: px2dp(32), fontSize: px2dp(28), color: Colors.text4 },
});
