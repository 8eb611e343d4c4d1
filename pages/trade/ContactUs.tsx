/*
 * Shows the truck and a short contact form, and sends the form in two requests. Name and phone
 * number are filled in from the account and locked if the account has them; otherwise the user
 * types them. Truck and account load independently, and a failure of either doesn't block the
 * form, because submitting needs only `goodsId` from the route and the two fields.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { WindowModule } from '@/app/host';
import { goBack, goTo, type ScreenProps, showMessageBox, tip } from '@/app/navigation';
import type { ServerReply } from '@/app/request';
import type { User } from '@/app/stores';
import { Colors, px2dp, screenWidth } from '@/app/theme';
import { _ } from '@/app/utils';
import { Button, mayHaveSucceeded, QVHeader, RetryButton, showAlert, Text, TextInput, useServerData } from '@/common';

import { formatTenThousands } from './mallTrucks';
import { TruckPicture } from './parts/TruckPicture';

/**
 * Shown when the reply to the submission is lost, so it must not claim success or failure.
 */
const unconfirmedText = '网络异常，您的信息可能已经提交。如未接到工作人员来电，可再次提交。';
/** The order type for users who want to be called about a truck. */
const orderType = '6';

/**
 * Recognises an expired login by the exact message text, so any other wording is shown as an
 * ordinary toast without the way to the login page.
 */
function showErrorMessage({ msg }: ServerReply) {
  if (msg !== '登录信息失效') return tip(msg);
  showMessageBox({
    text: '登录已失效，请重新登录',
    okText: '去登录',
    okFn: () => goTo('LoginView'),
    cancelText: '取消',
  });
}

/** The page where users who are interested in a truck from the mall leave their name and phone number. */
export function ContactUs({ route }: ScreenProps<'ContactUs'>) {
  const { goodsId, otherParam } = route.params;
  // `truck` is undefined until the reply arrives, so the card first shows a grey placeholder
  // without a price, and a retry button if loading fails.
  const { data: truck, failed, reload } = useServerData(api.truck.getGoodsCarInfo, { goodsId });
  // Holds what the account really contains, separately from the field values. The lock depends on
  // this, so text typed by the user doesn't lock its own field.
  const [account, setAccount] = useState<Pick<User, 'name' | 'wholeMobile'>>({});
  const [name, setName] = useState('');
  const [tel, setTel] = useState('');

  // Runs once when the page opens. If the request fails, both fields stay editable and the user
  // fills them in by hand.
  useEffect(() => {
    void api.user.getUserInfo().then((reply) => {
      if (!reply.success || !reply.data) return;
      const loadedAccount = reply.data;
      // Each field is locked on its own: an account with a name but no phone number locks the name
      // and leaves the phone number to the user.
      setAccount(loadedAccount);
      // Keep the name or phone number that the user has already typed if the account has none.
      setName((previous) => loadedAccount.name || previous);
      setTel((previous) => loadedAccount.wholeMobile || previous);
    });
  }, []);

  async function submit() {
    // The checks stop at the first problem, so the user sees one message at a time and nothing is
    // sent before all three pass.
    if (!name) return tip('请输入姓名');
    if (!tel) return tip('请输入手机号');
    if (!_.checkMobile(tel)) return tip('请输入正确的手机号');
    // This first request contains only the truck. Name and phone number follow in `submitOrder`,
    // which runs only if this one succeeds.
    const confirmReply = await api.truck.confirmOrder({ orderType, truckData: { goodsId } });
    if (!confirmReply.success) return showErrorMessage(confirmReply);
    const truckData = { goodsId, name, mobile: tel };
    const reply = await api.truck.submitOrder({ orderType, integral: '0', addressId: '', truckData });
    // Has to come before the general error below, or a lost reply would look like a plain failure
    // although the data may have arrived. The fields stay filled in, so the user can submit again.
    if (!reply.success && mayHaveSucceeded(reply)) return showAlert(unconfirmedText);
    if (!reply.success) return showErrorMessage(reply);
    // With the fields empty, another tap on the submit button stops at the name check instead of
    // sending the same data twice.
    setName('');
    setTel('');
    WindowModule.showWindow(
      {
        title: '温馨提示',
        content: '您的信息已提交成功，工作人员会尽快与您联系',
        rightStr: '好的',
        onlyRightBtn: '1',
      },
      (button) => {
        // Only button 1, the confirmation, leaves the page.
        if (button === 1) goBack();
      },
    );
  }

  return (
    <View style={styles.page}>
      <QVHeader title={otherParam ? `${otherParam}专区` : ''} />
      <ScrollView keyboardShouldPersistTaps="handled" style={styles.form}>
        <View style={styles.card}>
          {truck ? <TruckPicture file={truck.picFileId} /> : <View style={styles.noPicture} />}
          <View style={styles.text}>
            <Text numberOfLines={1} style={styles.name}>
              {truck?.name}
            </Text>
            <Text numberOfLines={1} style={styles.note}>
              {truck?.details}
            </Text>
            {truck ? (
              <Text style={styles.note}>
                参考价： <Text style={styles.price}>{`¥${formatTenThousands(truck.originalPrice)}万`}</Text>
              </Text>
            ) : null}
            {failed ? <RetryButton onRetry={reload} /> : null}
          </View>
        </View>
        <Text style={styles.title}>联系方式</Text>
        <Field placeholder="请填写您的姓名" maxLength={10} value={name} isLocked={!!account.name} onChange={setName} />
        <Field
          placeholder="请填写手机号"
          maxLength={11}
          isNumber
          value={tel}
          isLocked={!!account.wholeMobile}
          onChange={setTel}
        />
        <Text style={styles.advice}>请填写您的联系方式，工作人员会尽快与您取得联系！</Text>
      </ScrollView>
      <Button.Submit
        text="提交"
        onClick={submit}
        boxStyle={styles.submitButton}
        btnTextStyle={styles.submitButtonText}
      />
    </View>
  );
}

type FieldProps = {
  placeholder: string;
  maxLength: number;
  value: string;
  /** Whether the value comes from the account and can't be changed. */
  isLocked: boolean;
  /**
   * Changes only the keyboard, not what the field accepts. Pasted letters are caught by
   * `checkMobile` on submit.
   */
  isNumber?: boolean;
  onChange: (text: string) => unknown;
};

/**
 * A controlled input without state of its own. It has no visible label, so the placeholder is also
 * its accessibility label, which remains once the field has a value.
 */
const Field = ({ placeholder, maxLength, value, isLocked, isNumber, onChange }: FieldProps) => (
  <View style={styles.field}>
    <Text style={styles.requiredMark}>*</Text>
    <TextInput
      accessibilityLabel={placeholder}
      placeholder={placeholder}
      placeholderTextColor={Colors.text3}
      maxLength={maxLength}
      keyboardType={isNumber ? 'number-pad' : 'default'}
      editable={!isLocked}
      value={value}
      onChangeText={onChange}
      style={[styles.input, isLocked && styles.lockedInput]}
    />
  </View>
);

/**
 * `lockedInput` is applied after `input`, so it overrides only the text colour. `minWidth: 0` lets
 * the input shrink beside the required mark.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  form: { flex: 1 },
  card: { flexDirection: 'row', gap: px2dp(24), padding: px2dp(32) },
  noPicture: { width: px2dp(200), height: px2dp(150), borderRadius: px2dp(10), backgroundColor: Colors.fill4 },
  text: { flex: 1, justifyContent: 'space-between' },
  name: { fontSize: px2dp(32), lineHeight: px2dp(44), fontWeight: 'bold', color: Colors.text6 },
  note: { fontSize: px2dp(26), lineHeight: px2dp(40), color: Colors.text4 },
  price: { fontSize: px2dp(32), fontWeight: 'bold', color: Colors.danger4 },
  title: {
    paddingHorizontal: px2dp(32),
    paddingVertical: px2dp(20),
    borderTopWidth: px2dp(20),
    borderTopColor: Colors.fill4,
    fontSize: px2dp(32),
    lineHeight: px2dp(44),
    fontWeight: 'bold',
    color: Colors.text6,
  },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(12),
    marginHorizontal: px2dp(32),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
  },
  requiredMark: { fontSize: px2dp(30), color: Colors.danger4 },
  input: { flex: 1, minWidth: 0, height: px2dp(100), fontSize: px2dp(30), color: Colors.text6 },
  lockedInput: { color: Colors.text3 },
  advice: { margin: px2dp(32), fontSize: px2dp(26), lineHeight: px2dp(40), color: Colors.text3 },
  submitButton: {
    width: screenWidth * 0.9,
    height: px2dp(80),
    alignSelf: 'center',
    marginBottom: px2dp(100),
    borderRadius: px2dp(10),
  },
  submitButtonText: { fontSize: px2dp(32), color: Colors.text1 },
});
