/*
 * Draws a bottom sheet that asks for an SMS code before a contract is signed. The send button
 * requests the code and the confirm button verifies it; success closes the sheet and opens the
 * autograph screen with the same contract and origin. The parent owns the visibility, while the
 * sheet keeps only the typed code.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { goTo, tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { BottomSheet, BoxInput, Button, Text, waitForSheetAnimation } from '@/common';
import { getSmsCodeErrorMessage } from '@/common/buttons/smsCode';

import { type Contract, type ContractOrigin, requestSmsCode, verifyCode } from '../contracts';

type ContractSignAuthSheetProps = {
  visible: boolean;
  contractData: Contract;
  routerFrom?: ContractOrigin;
  onClose: () => void;
};

/** Verifies the signer with a code that is sent to their phone. */
export function ContractSignAuthSheet({ visible, contractData, routerFrom, onClose }: ContractSignAuthSheetProps) {
  const [code, setCode] = useState('');

  async function requestCode() {
    const reply = await requestSmsCode(contractData, routerFrom);
    if (!reply.success) tip(getSmsCodeErrorMessage(reply));
  }
  // An empty code stops here without a request. A failed check returns before onClose, so the
  // sheet stays open and keeps the typed code for another try.
  async function confirm() {
    if (!code) return tip('请输入验证码');
    const reply = await verifyCode(contractData, routerFrom, code);
    if (!reply.success) return tip(reply.msg);
    onClose();
    // The state survives while the parent keeps this component mounted with visible set to false,
    // so the used code would otherwise reappear at the next opening.
    setCode('');
    await waitForSheetAnimation();
    goTo('ContractAutograph', { routerFrom, data: contractData });
  }

  return (
    <BottomSheet persistent visible={visible} onClose={onClose} title="签署授权" confirmButton={{ onClick: confirm }}>
      <View style={styles.body}>
        <Text style={styles.text}>
          请输入手机号<Text style={styles.mobile}>{` ${contractData.mobile ?? ''} `}</Text>收到的
        </Text>
        <BoxInput
          accessibilityLabel="验证码"
          placeholder="验证码"
          keyboardType="number-pad"
          textContentType="oneTimeCode"
          maxLength={6}
          value={code}
          onChangeText={setCode}
          right={<Button.SendButton text="发送验证码" onClick={requestCode} />}
          style={styles.field}
        />
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  body: { height: px2dp(400), paddingHorizontal: px2dp(32), paddingVertical: px2dp(40) },
  text: { fontSize: px2dp(30), lineHeight: px2dp(44), color: Colors.text6 },
  mobile: { color: Colors.primary4 },
  field: { marginTop: px2dp(24) },
});
