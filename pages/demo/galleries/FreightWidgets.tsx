/*
 * Renders the freight widgets in one scrolling page, grouped under `Case` headings and fed with
 * fixed sample data. The two pieces of state serve the address picker: a button opens it, its
 * close callback hides it, and the region name that it reports appears as text beside the button.
 * The other widgets take constants and have no part in that state.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { bizComponents, Button, Text } from '@/common';
import { iconAssets } from '@/images';

import { Case } from '../parts/Case';

/**
 * `bizComponents` is one object that holds these widgets, so they are taken out by name once, when
 * the module loads. Their identity then stays the same between renders, and React does not remount
 * them.
 */
const {
  Address,
  DriverInfoCard,
  ListItem,
  OilFreightRadio,
  OilFreightRadioCustom,
  OwnerInfo,
  RechargeHeader,
  SignatureCapture,
  TypeAssemble,
  WaybillLine,
} = bizComponents;

/**
 * The map below passes `i < stops.length - 1` as `lineIsShow`, so of these three stops indexes 0
 * and 1 get true and index 2 gets false, which is why the last one can do without a distance text.
 * The address doubles as the React key, so no two stops may have the same one.
 */
const stops = [
  { type: 1, address: '昆明市官渡区大板桥物流园', distanceText: '约 328 公里' },
  { type: 2, address: '大理市下关镇万花路', distanceText: '约 12 公里' },
  { type: 2, address: '大理市凤仪镇', distanceText: '' },
];

/** Widgets that are specific to freight. */
export default function FreightWidgets() {
  // `changeVisible` sets this to false whatever argument it is called with, so the picker can
  // close itself but opening is left to the button.
  const [isOpen, setIsOpen] = useState(false);
  // Blank until the picker reports a choice; a later choice replaces the earlier one.
  const [region, setRegion] = useState('');
  return (
    <ScrollView contentContainerStyle={{ paddingVertical: 12 }}>
      <Case fullWidth title="ListItem">
        <ListItem title="昵称" extra="点击设置" icon={iconAssets.iconPhone} />
        <ListItem title="真实姓名" extra="李建国" arrow="empty" />
        <ListItem title="企业" extra="顺达物流有限公司昆明分公司西山区第一营业部" />
      </Case>
      <Case title="Address">
        <Button.Submit text="选择地区" onClick={() => setIsOpen(true)} />
        <Text>{region}</Text>
        <Address
          visible={isOpen}
          changeVisible={() => setIsOpen(false)}
          getAdressData={({ adressName }) => setRegion(adressName)}
        />
      </Case>
      <Case title="WaybillLine">
        <View style={styles.card}>
          {stops.map(({ type, address: name, distanceText }, i) => (
            <WaybillLine
              key={name}
              type={type}
              lineHeight={60}
              lineText={distanceText}
              lineIsShow={i < stops.length - 1}
              sources={name}
              renderInfoItem={(text) => <Text>{text}</Text>}
            />
          ))}
        </View>
      </Case>
      <Case title="TypeAssemble">
        <TypeAssemble lineData={['高栏', '', '13米', '32吨', null]} />
      </Case>
      <Case title="DriverInfoCard">
        <View style={styles.card}>
          <DriverInfoCard type={1} name="李建国" info={{ waybillCount: 128 }} isRight />
          <DriverInfoCard type={2} name="云A12345" info={{ carType: '高栏', carLength: '13米' }} />
        </View>
      </Case>
      <Case title="OilFreightRadio" row>
        <OilFreightRadio type={1} value={800} />
        <OilFreightRadio type={2} value={30} />
        <OilFreightRadioCustom title="油卡余额" value="1200.00" />
      </Case>
      <Case fullWidth title="OwnerInfo">
        <OwnerInfo tyEnterpriseName="云岭建材有限公司" enterpriseWaybillNum={56} />
      </Case>
      <Case fullWidth title="RechargeHeader">
        <View style={styles.blueBackground}>
          <RechargeHeader leftTitle="加油充值" isManager />
          <RechargeHeader leftTitle="加油充值" rightText="充值记录" />
        </View>
      </Case>
      <Case title="SignatureCapture">
        <View style={styles.signature}>
          <SignatureCapture />
        </View>
      </Case>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  card: { gap: 8, padding: 12, borderRadius: 8, backgroundColor: '#fff' },
  blueBackground: { backgroundColor: '#BFD4FF' },
  signature: { height: 120 },
});
