import { StyleSheet } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { PickSheet, Text } from '@/common';
import type { Person } from '@/common/oil';
import { Found } from '@/common/text/Found';

type AdminPickerModalProps = {
  visible: boolean;
  setShowBind: (isShown: boolean) => void;
  setDriver: (person: Person) => void;
};

/** Picks who is to run an organisation, by name or number. */
export const AdminPickerModal = ({ visible, setShowBind, setDriver }: AdminPickerModalProps) => (
  <PickSheet<Person>
    visible={visible}
    onClose={() => setShowBind(false)}
    title="选择"
    placeholder="输入名称或者手机号"
    url="fuel-app-api/api/v1/userAccount/queryNotRealUserList"
    methods="GET"
    dataPropsName="data.result"
    keyProps="userId"
    paramsOf={(nameOrMobile) => ({ nameOrMobile })}
    renderRow={({ userName = '', mobile }, _, search) => (
      <Text numberOfLines={1} style={styles.name}>
        <Found text={userName} search={search} />
        <Text style={styles.mobile}>{` (${mobile ?? ''})`}</Text>
      </Text>
    )}
    onPick={setDriver}
  />
);

const styles = StyleSheet.create({
  name: { fontSize: px2dp(30), lineHeight: px2dp(44), color: Colors.text6 },
  mobile: { color: Colors.text3 },
});
