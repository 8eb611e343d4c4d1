/*
 * Shows one of two results, depending on `isOpen` in the route: the account is already open, with
 * a button to the cards, or the application was received, with a phone number to call. Leaving by
 * the back key or the back button leads to the enterprise home page in both cases. The button
 * first looks for the matching entry in the user's menu tree and opens the card page directly if
 * there is none.
 */
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { useBackKey } from '@/app/host';
import { goHome, goTo, type ScreenProps } from '@/app/navigation';
import { type MenuNode, useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { OilBackButton } from '@/business/oil';
import { _, PictureMessage, Text, Touchable, WideButton } from '@/common';
import { Picture } from '@/images';

const openHome = () => goHome('CommonMainEnterprise');

/**
 * Searches depth first and returns the first match, so a node wins over its own descendants and
 * over later siblings. The empty default ends the recursion at nodes without children and also
 * covers a menu that is undefined.
 */
function findNode(nodes: MenuNode[] = [], code: string): MenuNode | undefined {
  for (const node of nodes) {
    const match = node.code === code ? node : findNode(node.children, code);
    // Returns only on a match; otherwise the loop must go on to the next sibling.
    if (match) return match;
  }
}

/** The result of a company's application for a PetroChina account. */
export const OilPlatformQvyhAppllyFeedBack = observer(function OilPlatformQvyhAppllyFeedBack({
  route,
}: ScreenProps<'OilPlatformQvyhAppllyFeedBack'>) {
  const { basicStore, userStore, authorityStore } = useStore();
  const { qvyhHostline } = basicStore; // sic
  const { entName = '' } = userStore.enterpriseInfo;
  const { authorityList } = authorityStore;
  useBackKey(openHome);
  // `void` discards the result of the call, because React would take a returned value for a
  // cleanup function.
  useEffect(() => void basicStore.getQvyhHotline(), [basicStore]);

  function openCards() {
    const entry = findNode(authorityList, 'qvyh');
    // With a menu entry, the authority store handles the navigation. The direct route is for users
    // whose menu does not contain the code 'qvyh'.
    if (entry) authorityStore.goToAndAuthority(entry);
    else goTo('OilPlatformQVYHMain');
  }
  return (
    <View style={styles.page}>
      <OilBackButton onClick={openHome} />
      {route.params.isOpen ? (
        <>
          <PictureMessage
            picture="iconBigSuccessGreen"
            title="已开通"
            lines={
              <>
                您所在企业<Text style={styles.name}>{`【${entName}】`}</Text>
                已开通中石油电子油卡，您可以点击下方按钮或在首页点击Velmor油惠进入油卡页面
              </>
            }
            style={styles.message}
          />
          <WideButton text="Velmor油惠" onClick={openCards} style={styles.button} />
        </>
      ) : (
        <PictureMessage
          picture="iconBigSuccessGreen"
          title="申请成功"
          lines="运营人员将根据您的注册手机号联系您，您也可以通过下方手机号联系运营人员"
          style={styles.message}
          footer={
            <Touchable accessibilityRole="button" onPress={() => _.callPhone(qvyhHostline)} style={styles.phone}>
              <Picture name="iconPhoneBrown" />
              <Text style={styles.label}>油卡开通专线:</Text>
              <Text style={styles.number}>{qvyhHostline}</Text>
            </Touchable>
          }
        />
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  message: { flex: 1, marginTop: px2dp(120), paddingHorizontal: px2dp(60) },
  name: { fontWeight: 'bold', color: Colors.text6 },
  button: { width: 'auto', margin: px2dp(48) },
  phone: { flexDirection: 'row', alignItems: 'center', gap: px2dp(12), marginTop: px2dp(48) },
  label: { fontSize: px2dp(28), color: Colors.text5 },
  number: { fontSize: px2dp(30), fontWeight: 'bold', color: Colors.primary4 },
});
