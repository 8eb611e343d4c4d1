/*
 * Builds one row of menu cells from three sources: a fixed invitation entry, a staff entry for
 * certain positions, and the entries of the authority store's menu that pass a filter. A tap goes
 * through openEntry, which either opens the target directly or hands the whole entry to the
 * authority store. The component is a MobX observer, so it renders again when the store values
 * that it has read change.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';

import { type MenuNode, useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { getChildEntries, getVisibleEntries, MenuCell } from '@/business/home';
import { openPlatformPage, Text, Touchable, usePageUrl } from '@/common';
import { Picture, type PictureName } from '@/images';

type Entry = MenuNode & { picture?: PictureName };

const factoringCodes = ['FactoringPaymentVoucher', 'FactoringBillManger']; // sic

/**
 * Shows what the user can do for their company. Everybody can invite members; the rest depends on the user's position
 * and on what the platform has enabled.
 */
export const EnterpriseManageBlock = observer(function EnterpriseManageBlock() {
  const { userStore, authorityStore, basicStore } = useStore();
  const { enterpriseId } = userStore.enterpriseInfo;
  const enterprisePageUrl = usePageUrl('enterpriseHome_h5');
  const staffPageUrl = usePageUrl('staffList_h5');
  // A missing type or code becomes -1, which isn't in the list, so the staff cell and the link in
  // the header stay hidden until the position is known. Code 0 is kept, because ?? replaces only
  // null and undefined.
  const canManageStaff = [0, 1].includes(userStore.enterAuthority.type?.code ?? -1);

  /** Opens a page of the app, or a web page from the platform. */
  const openPage = (target = '') =>
    /^https?:/i.test(target) || !target
      ? openPlatformPage(target, { enterpriseId })
      : authorityStore.goToAndLoginAndEnterprise(target);
  // The entries built below set authority to true and go straight to openPage. There,
  // 'InviteMembers' isn't a web address, so the authority store opens it as a page of the app. An
  // empty target counts as a web page.
  const openEntry = (entry: MenuNode) =>
    entry.authority ? openPage(entry.url) : authorityStore.goToAndAuthority(entry);

  const isEnabledFactoringEntry = ({ code = '' }: MenuNode) => {
    // Undefined for a code that the map lacks. Such an entry is hidden, just like one whose state
    // is 2.
    const operation = basicStore.appVersionOperationMap[code];
    return factoringCodes.includes(code) && operation !== undefined && operation.state !== 2;
  };
  // The order here is the order on the screen, and each name is also the React key, so names must
  // differ. With the staff entry and one factoring entry there are three cells, and each is given
  // columns = 3.
  const entries: Entry[] = [
    { name: '成员邀请', picture: 'iconUserManageBlue', authority: true, url: 'InviteMembers' },
    ...(canManageStaff
      ? [{ name: '员工管理', picture: 'iconChengyuanBlue', authority: true, url: staffPageUrl } as const]
      : []),
    ...getVisibleEntries(getChildEntries(authorityStore.authorityList, 'user')).filter(isEnabledFactoringEntry),
  ];

  return (
    <View style={styles.block}>
      <View style={styles.header}>
        <Text accessibilityRole="header" style={styles.title}>
          企业管理
        </Text>
        {canManageStaff && (
          <Touchable accessibilityRole="button" onPress={() => openPage(enterprisePageUrl)} style={styles.moreButton}>
            <Text style={styles.moreText}>更多功能</Text>
            <Picture name="iconRightGray" size={px2dp(28)} />
          </Touchable>
        )}
      </View>
      <View style={styles.entries}>
        {entries.map(({ picture, ...entry }) => (
          <MenuCell
            key={entry.name}
            entry={entry}
            picture={picture}
            columns={entries.length}
            onClick={() => openEntry(entry)}
          />
        ))}
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  block: {
    marginBottom: px2dp(24),
    paddingVertical: px2dp(28),
    borderRadius: px2dp(16),
    backgroundColor: Colors.fill1,
  },
  header: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: px2dp(32) },
  title: { flex: 1, fontSize: px2dp(32), lineHeight: px2dp(44), fontWeight: 'bold', color: Colors.text6 },
  moreButton: { flexDirection: 'row', alignItems: 'center' },
  moreText: { fontSize: px2dp(26), lineHeight: px2dp(44), color: Colors.text3 },
  entries: { flexDirection: 'row', marginTop: px2dp(28) },
});
