import { Linking, StyleSheet } from 'react-native';

import { showMessageBox, tip } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { ActionSheet, Text } from '@/common';

/** A driver. `code` is the mobile number. */
type Driver = { code?: string; name?: string };

type DriverCallModalProps = {
  /** The main driver and the co-driver. */
  listObj: { host?: Driver; sub?: Driver };
  /** The parent's setter. The sheet uses it only to close itself. */
  onChange: (key: 'isShowTypeSelect', value: false) => unknown;
};

async function dial(number: string) {
  try {
    const url = `tel:${number}`;
    if (await Linking.canOpenURL(url)) await Linking.openURL(url);
    else {
      showMessageBox({ title: '提示', text: '您的设备不支持该功能，请手动拨打', okText: '确定', isClickBg: false });
    }
  } catch (error) {
    tip(error);
  }
}

/** Lets the user choose which driver of a vehicle to call. The sheet is visible as long as it is mounted. */
export const DriverCallModal = ({ listObj: { host, sub }, onChange }: DriverCallModalProps) => (
  <ActionSheet
    visible
    onClose={() => onChange('isShowTypeSelect', false)}
    actions={[host, sub].flatMap((driver) => {
      if (!driver?.code) return [];
      const { code, name } = driver;
      const label = name ? `${code}(${name})` : code;
      const content = (
        <>
          司机：<Text style={styles.label}>{label}</Text>
        </>
      );
      return { text: `司机：${label}`, content, onClick: () => dial(code) };
    })}
  />
);

const styles = StyleSheet.create({ label: { color: Colors.primary4 } });
