/*
 * Keeps the typed text to itself, normalizes and checks it on confirmation, and passes the result
 * to `determine`. Whether the sheet is visible belongs to the parent, through `isShow` and
 * `changeIsShow`.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { BottomSheet, BoxInput, Text } from '@/common';
import { isPlate, normalizePlateOrVin, standardPlateLength } from '@/common/plate/plateRule';

type PlateEditModalProps = {
  isShow?: boolean;
  changeIsShow: (isShow: boolean) => unknown;
  /** Only called with a valid plate number. */
  determine: (plate: string) => unknown;
};

/** A sheet for entering a plate number. It rejects invalid plate numbers. */
export function PlateEditModal({ isShow = false, changeIsShow, determine }: PlateEditModalProps) {
  // Lives as long as this component, not as long as the sheet is open, so the text survives
  // closing while the component stays mounted.
  const [text, setText] = useState('');
  const [isInvalid, setIsInvalid] = useState(false);

  function confirm() {
    const plate = normalizePlateOrVin(text);
    // Set on every confirmation, which also clears the error of an earlier attempt. Typing alone
    // does not change it.
    setIsInvalid(!isPlate(plate));
    if (!isPlate(plate)) return tip('车牌号不正确');
    // Reached only with a valid plate. The sheet is told to close before `determine` runs, and the
    // parent gets the normalized plate, not the raw text.
    changeIsShow(false);
    return determine(plate);
  }
  return (
    <BottomSheet
      visible={isShow}
      onClose={() => changeIsShow(false)}
      title="编辑车牌号"
      confirmButton={{ text: '确定', onClick: confirm }}
    >
      <View style={styles.content}>
        <BoxInput
          label="车牌号"
          value={text}
          autoCapitalize="characters"
          placeholder="请输入车牌号"
          maxLength={standardPlateLength}
          onChangeText={setText}
        />
        {isInvalid ? <Text style={styles.error}>车牌号不正确</Text> : null}
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  content: { minHeight: px2dp(240), padding: px2dp(32) },
  error: { marginTop: px2dp(16), fontSize: px2dp(26), color: Colors.danger4 },
});
