/*
 * Shows a bottom sheet with one field for a phone number and sends the number to the platform on
 * confirmation. The number is kept here, while the parent controls visibility and has to hide the
 * sheet in `onClose`.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { tip } from '@/app/navigation';
import { px2dp } from '@/app/theme';
import { BottomSheet, FormInput } from '@/common';

type AddDriverModalProps = { isShow: boolean; onClose: () => void; onAdded: () => void };

/** A sheet where the owner adds a driver by phone number. */
export function AddDriverModal({ isShow, onClose, onAdded }: AddDriverModalProps) {
  const [mobile, setMobile] = useState('');
  // Clears the number first, because the state outlives a sheet that is only hidden.
  function close() {
    setMobile('');
    onClose();
  }
  // After a refusal the sheet stays open with the number, so the user can correct it.
  async function addDriver() {
    const reply = await api.supply.addCustDriver({ mobile });
    if (!reply.success) return tip(reply.msg || '添加失败');
    tip('添加成功');
    onAdded();
    close();
  }
  return (
    <BottomSheet visible={isShow} onClose={close} title="新增司机" confirmButton={{ onClick: addDriver }}>
      <View style={styles.body}>
        <FormInput
          label="司机"
          placeholder="请输入司机电话号码"
          keyboardType="number-pad"
          maxLength={11}
          value={mobile}
          onChange={(text) => setMobile(text.replace(/\D/g, ''))}
        />
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ body: { height: px2dp(320), padding: px2dp(40) } });
