import { useState } from 'react';
import { KeyboardAvoidingView, Pressable, StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { AppModal, DialogCard, Text, TextInput } from '@/common';
import { Picture } from '@/images';

import { type CarCounts, countProblem } from '../carCount';

type ChangeCarQuotaModalProps = CarCounts & {
  visible: boolean;
  changeVisible: () => void;
  submit: (carQuota: string) => unknown;
};

type CountProps = { label: string; value: number; next?: number; isMore?: boolean };

/** A number of vehicles and, if the user is changing it, its new value. */
const Count = ({ label, value, next, isMore }: CountProps) => (
  <View style={styles.row}>
    <Text style={styles.label}>{label}</Text>
    <Text style={[styles.value, next !== undefined && styles.former]}>{`${value}车`}</Text>
    {next === undefined ? null : (
      <>
        <Picture
          name={isMore ? 'iconTop' : 'iconBottom'}
          accessibilityLabel={isMore ? '增加' : '减少'}
          color={isMore ? Colors.success4 : Colors.danger4}
          size={px2dp(24)}
        />
        <Text style={[styles.value, { color: isMore ? Colors.success4 : Colors.danger4 }]}>{`${next}车`}</Text>
      </>
    )}
  </View>
);

function Dialog({ changeVisible: close, submit, ...counts }: Omit<ChangeCarQuotaModalProps, 'visible'>) {
  const { carQuota, carQuotaSign, carQuotaSurplus } = counts;
  const [typed, setTyped] = useState('');
  const [problem, setProblem] = useState('');
  const isOther = typed !== '' && Number(typed) !== Number(carQuota);
  const isMore = Number(typed) > Number(carQuota);

  function confirm() {
    const found = countProblem(typed, counts);
    setProblem(found);
    return found ? undefined : submit(typed);
  }
  return (
    <AppModal onRequestClose={close}>
      <Pressable accessibilityLabel="关闭" onPress={close} style={styles.backdrop} />
      <KeyboardAvoidingView behavior="padding" pointerEvents="box-none" style={styles.place}>
        <DialogCard
          title="总需车辆数修改为："
          buttons={[
            { text: '取消', onClick: close },
            { text: '确定', onClick: confirm, primary: true },
          ]}
        >
          <View style={styles.field}>
            <TextInput
              autoFocus
              value={typed}
              onChangeText={(text) => setTyped(text.replace(/\D/g, ''))}
              keyboardType="number-pad"
              placeholder="请输入大于或等于已报名车辆数"
              placeholderTextColor={Colors.text2}
              style={styles.input}
            />
            <Text style={styles.value}>车</Text>
          </View>
          <Count label="总需车辆数" value={carQuota} next={isOther ? Number(typed) : undefined} isMore={isMore} />
          <Count
            label="剩余报名车辆数"
            value={carQuotaSurplus}
            next={isOther ? Number(typed) - carQuotaSign : undefined}
            isMore={isMore}
          />
          <Count label="已报名车辆数" value={carQuotaSign} />
          {problem ? <Text style={styles.problem}>{problem}</Text> : null}
        </DialogCard>
      </KeyboardAvoidingView>
    </AppModal>
  );
}

/** A dialog for changing how many vehicles a published source needs. */
export const ChangeCarQuotaModal = ({ visible, ...dialog }: ChangeCarQuotaModalProps) =>
  visible ? <Dialog {...dialog} /> : null;

const styles = StyleSheet.create({
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0,0,0,0.45)' },
  place: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  field: {
    height: px2dp(88),
    flexDirection: 'row',
    alignItems: 'center',
    marginBottom: px2dp(16),
    paddingHorizontal: px2dp(20),
    borderRadius: px2dp(8),
    backgroundColor: Colors.fill4,
  },
  input: { flex: 1, minWidth: 0, height: '100%', padding: 0, fontSize: px2dp(28), color: Colors.text6 },
  row: { minHeight: px2dp(60), flexDirection: 'row', alignItems: 'center', gap: px2dp(10) },
  label: { flex: 1, fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text3 },
  value: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text6 },
  former: { color: Colors.text3, textDecorationLine: 'line-through' },
  problem: { marginTop: px2dp(12), fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.danger4 },
});
