import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { FormSelect, Text, Toggle } from '@/common';
import { Picture } from '@/images';

import type { AddressKind } from './addresses';
import { TrailerPlatePicker } from './TrailerPlatePicker';

type TrailerSwitchProps = {
  /** Trailers are coupled where goods are loaded, and dropped where they are unloaded. */
  kind: AddressKind;
  isOn: boolean;
  onSwitch: (isOn: boolean) => void;
  /** The trailer to couple. */
  carNo?: string;
  onCarNoChange?: (carNo: string) => unknown;
  /** Offered first in the list of trailers. */
  suggestedCarNo?: string;
};

/** Lets the user set whether a trailer is coupled or dropped at an address, and select the trailer to couple. */
export function TrailerSwitch({ kind, isOn, onSwitch, carNo, onCarNoChange, suggestedCarNo }: TrailerSwitchProps) {
  const [isPickerOpen, setIsPickerOpen] = useState(false);
  const label = `是否${kind === 1 ? '绑定' : '解绑'}挂车`;
  return (
    <View>
      <View style={styles.row}>
        <Picture name="iconTruckSmallGray" size={px2dp(32)} />
        <Text style={styles.label}>{label}</Text>
        <Toggle label={label} value={isOn} onValueChange={onSwitch} />
      </View>
      {kind === 1 && isOn ? (
        <>
          <FormSelect
            label="请选择挂车车牌号"
            labelWidth={styles.plateLabel}
            required
            selected={{ value: carNo }}
            onPress={() => setIsPickerOpen(true)}
          />
          <TrailerPlatePicker
            visible={isPickerOpen}
            deafultCarNo={suggestedCarNo}
            changeVisible={() => setIsPickerOpen(false)}
            getData={(trailer) => {
              setIsPickerOpen(false);
              return onCarNoChange?.(trailer.carNo);
            }}
          />
        </>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: px2dp(88), flexDirection: 'row', alignItems: 'center' },
  label: { flex: 1, marginLeft: px2dp(16), fontSize: px2dp(28), color: Colors.text5 },
  plateLabel: { width: px2dp(280) },
});
