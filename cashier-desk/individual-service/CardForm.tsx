import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { px2dp } from '@/app/theme';
import { Button, Text } from '@/common';

import { useChecks } from '../checks';
import { CashierButton } from '../components/CashierButton';
import { CashierHeader } from '../components/CashierHeader';
import { CashierInputRow } from '../components/CashierInputRow';
import { useCashier } from '../context';

type CardFormProps = {
  header: string;
  note: string;
  buttonLabel: string;
  /** The title of the dialog if the platform refuses. */
  failureTitle: string;
  /**
   * The paths of two services: the first sends a code to the card's owner, the second checks the code and may also link
   * the card.
   */
  sendCodePath: string;
  submitPath: string;
  /** Further fields for the request that sends the code, in addition to card number and phone number. */
  sendCodeFields?: object;
  onDone: () => unknown;
};

const digitsOf = (text: string) => text.replace(/\D/g, '');

/**
 * The form for a bank card. The card's owner has to enter a code, which is sent to the phone number that the bank has
 * on file.
 */
export function CardForm({
  header,
  note,
  buttonLabel,
  failureTitle,
  sendCodePath,
  submitPath,
  sendCodeFields,
  onDone,
}: CardFormProps) {
  const { request, viewGoBack } = useCashier();
  const { showFailure } = useChecks();
  const [cardNo, setCardNo] = useState('');
  const [mobile, setMobile] = useState('');
  const [code, setCode] = useState('');
  const [checkNo, setCheckNo] = useState('');
  const canSendCode = cardNo.length >= 15 && /^1\d{10}$/.test(mobile);

  /**
   * A code is valid only for the card and the phone number for which it was sent. If one of them changes, the user
   * needs a new code.
   */
  const createChangeHandler = (setText: (text: string) => void) => (text: string) => {
    setText(digitsOf(text));
    setCheckNo('');
  };

  async function sendCode() {
    const reply = await request.post<string>(sendCodePath, { ...sendCodeFields, cardNo, mobile });
    if (reply.success && reply.data) return setCheckNo(reply.data);
    void showFailure(failureTitle, reply);
    throw new Error('The code was not sent');
  }

  async function submit() {
    const reply = await request.post(submitPath, { checkNo, smsCode: code });
    if (reply.success) await onDone();
    else void showFailure(failureTitle, reply);
  }

  return (
    <View style={styles.page}>
      <CashierHeader title={header} onLeftMenuPress={() => viewGoBack()} />
      <Text style={styles.note}>{note}</Text>
      <View style={styles.fields}>
        <CashierInputRow
          title="银行卡号"
          placeholder="请输入银行卡号"
          keyboardType="number-pad"
          maxLength={19}
          value={cardNo}
          onChange={createChangeHandler(setCardNo)}
        />
        <CashierInputRow
          title="手机号"
          placeholder="请输入银行预留手机号"
          keyboardType="number-pad"
          maxLength={11}
          value={mobile}
          onChange={createChangeHandler(setMobile)}
        />
        <CashierInputRow
          title="验证码"
          placeholder="请输入验证码"
          keyboardType="number-pad"
          maxLength={6}
          value={code}
          onChange={(text) => setCode(digitsOf(text))}
          // A user who corrects the card or the phone number can request a new code immediately.
          right={
            <Button.SendButton key={`${cardNo} ${mobile}`} disabled={!canSendCode} resetWhenError onClick={sendCode} />
          }
        />
      </View>
      <CashierButton
        label={buttonLabel}
        disabled={!checkNo || code.length < 4}
        onPress={submit}
        style={styles.button}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#F5F5F5' },
  note: { padding: px2dp(32), fontSize: px2dp(28), lineHeight: px2dp(40), color: '#888' },
  fields: { backgroundColor: '#FFF' },
  button: { marginTop: px2dp(60) },
});
