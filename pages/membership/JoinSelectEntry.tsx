import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { showProgress } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { Check, QVSafeAreaView, Text, Touchable } from '@/common';
import { iconAssets, imageAssets, Picture } from '@/images';

const identities = [
  {
    name: '物流公司',
    color: Colors.warning4,
    role: 'qyyg',
    modCode: 'servicedesk',
    icon: iconAssets.iconCompanyYellow,
    text: '可承运货源、企业用油、购买保险等',
  },
  {
    name: '司机',
    color: Colors.primary4,
    role: 'qyyh',
    modCode: 'servicedesk',
    icon: iconAssets.iconDriverBlue,
    text: '可承接运单、享受便捷加油',
  },
  {
    name: '货主',
    color: '#28BD90',
    role: 'qyyg',
    modCode: 'cargoOwner',
    icon: iconAssets.iconGoodsGreen,
    text: '可发布货源、查看运输进度',
  },
  {
    name: '合作企业',
    color: '#5E4DFF',
    role: 'qyyg',
    modCode: 'businessPlat',
    icon: iconAssets.iconUnionBlue,
    text: '提供保险售卖、车辆回收、商品核销业务',
  },
];

const pause = 500;

/** Who the user is today: the choice becomes the session and opens its home. */
export const JoinSelectEntry = observer(function JoinSelectEntry() {
  const { userStore } = useStore();
  const { role, modCode } = userStore;
  const [current, setCurrent] = useState(() =>
    identities.findIndex((one) => one.role === role && (role === 'qyyh' || one.modCode === modCode)),
  );
  const lastTap = useRef(-Infinity);

  function choose(index: number) {
    const early = Date.now() - lastTap.current < pause;
    lastTap.current = Date.now();
    if (early) return;
    showProgress('正在切换中...');
    setCurrent(index);
    userStore.goToRoleApp({ role: identities[index].role, modCode: identities[index].modCode, choose: true });
  }

  return (
    <QVSafeAreaView style={styles.page}>
      <Picture source={imageAssets.ellipseTop} width={px2dp(320)} height={px2dp(320)} style={styles.top} />
      <Picture source={imageAssets.ellipseBottom} width={px2dp(320)} height={px2dp(320)} style={styles.bottom} />
      <ScrollView contentContainerStyle={styles.content}>
        <Picture source={imageAssets.joinTitle} width={px2dp(300)} height={px2dp(100)} />
        <Text style={styles.heading}>请先选择身份：</Text>
        {identities.map(({ name, color, icon, text }, i) => (
          <Touchable key={name} onPress={() => choose(i)} style={[styles.card, i === current && styles.chosen]}>
            <Picture source={icon} width={px2dp(88)} height={px2dp(88)} />
            <View style={styles.texts}>
              <Text style={styles.name}>
                我是<Text style={{ color }}>{name}</Text>
              </Text>
              <Text style={styles.text}>{text}</Text>
            </View>
            {i === current ? <Check checked style={styles.check} /> : <Picture source={iconAssets.iconRightGray} width={16} height={16} />}
          </Touchable>
        ))}
      </ScrollView>
    </QVSafeAreaView>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  top: { position: 'absolute', top: 0, right: 0 },
  bottom: { position: 'absolute', bottom: 0, left: 0 },
  content: { padding: 24, paddingTop: 48 },
  heading: { marginTop: 20, marginBottom: 12, fontSize: 20, fontWeight: '600', color: Colors.text6 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    padding: 18,
    marginTop: 14,
    borderRadius: 12,
    borderWidth: 1,
    borderColor: 'transparent',
    backgroundColor: Colors.fill2,
  },
  chosen: { borderColor: Colors.primary4, backgroundColor: Colors.primary1 },
  texts: { flex: 1, gap: 6 },
  name: { fontSize: 17, fontWeight: '600', color: Colors.text6 },
  text: { fontSize: 13, color: Colors.text3 },
  check: { margin: -10 },
});
