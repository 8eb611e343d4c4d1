/*
 * Shows a fixed row of three tools and opens the page of the one pressed. The requirements for
 * expense reports are checked at the press, not while rendering, so the buttons look the same for
 * each driver and a refusal is explained in a message box.
 */
import { StyleSheet, View } from 'react-native';

import { goTo, showMessageBox } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';
import { Picture } from '@/images';

/**
 * `as const` keeps the routes as literal types, from which `openTool` takes its parameter type. A
 * new tool therefore needs only a new row here.
 */
const tools = [
  { picture: 'icon_insurance_yellow', name: '车辆保险', route: 'InsuranceMain' },
  { picture: 'icon_costrpt_blue', name: '费用上报', route: 'DriverExpenseReport' },
  { picture: 'iconWaterCameraBlue', name: '水印相机', route: 'WatermarkCamera' },
] as const;

type DriverToolsRowProps = {
  /** 2 = certified. */
  driverCerStatus?: number;
  driverCarList?: unknown[];
};

/** Buttons for insurance, expenses and the camera. Only certified drivers with a vehicle can report expenses. */
export function DriverToolsRow({ driverCerStatus, driverCarList }: DriverToolsRowProps) {
  function openTool(route: (typeof tools)[number]['route']) {
    // Certification is checked before the vehicle, so a driver who lacks both is told about
    // certification first.
    const errorMessage = driverCerStatus !== 2 ? '请完成司机认证' : driverCarList ? '' : '请绑定车辆';
    // The message is worked out for each tool but stops only this one; insurance and the camera
    // open regardless.
    if (errorMessage && route === 'DriverExpenseReport')
      showMessageBox({ title: '提示', text: errorMessage, okText: '确定' });
    else goTo(route);
  }
  return (
    <View style={styles.row}>
      {tools.map(({ picture, name, route }) => (
        <Touchable key={route} accessibilityRole="button" onPress={() => openTool(route)} style={styles.tool}>
          <Picture name={picture} size={px2dp(88)} />
          <Text style={styles.name}>{name}</Text>
        </Touchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    height: px2dp(176),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-around',
    paddingHorizontal: px2dp(24),
    backgroundColor: Colors.fill1,
  },
  tool: { width: px2dp(176), height: px2dp(124), alignItems: 'center', justifyContent: 'space-between' },
  name: { fontSize: px2dp(26), lineHeight: px2dp(34), color: Colors.text5 },
});
