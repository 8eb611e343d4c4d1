import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useEffectOnce } from '@/app/host';
import { goTo } from '@/app/navigation';
import { type Enterprise, isDriver, useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { LoadFailed, Loading, QVEmpty, QVPopup, QVSearchBar, Text, Touchable, useHeaderInsetStyle } from '@/common';
import { PagedList } from '@/common/lists/PagedList';
import { Picture } from '@/images';

export type DrawerActions = {
  /** Called when a driver wants to leave their company; the home page asks for confirmation. */
  outTip?: () => unknown;
  /** Opens the page where a driver without a company can join one. */
  goToJoinEnterprise?: () => unknown;
};

type PanelProps = DrawerActions & { visible: boolean; onChange: (visible: boolean) => unknown };
type ActionRowProps = { title: string; line?: string; onPress: () => unknown };

const ActionRow = ({ title, line, onPress }: ActionRowProps) => (
  <Touchable accessibilityRole="button" onPress={onPress} style={styles.action}>
    <View style={styles.actionTexts}>
      <Text style={styles.actionTitle}>{title}</Text>
      {line ? <Text style={styles.actionLine}>{line}</Text> : null}
    </View>
    <Picture name="iconRightGray" size={px2dp(28)} />
  </Touchable>
);

function Head({ title }: { title: string }) {
  const behindClock = useHeaderInsetStyle();
  return (
    <View style={[styles.head, behindClock, { height: px2dp(160) + behindClock.paddingTop }]}>
      <Picture name="selectEnterpriseHeaderBg" width="100%" height="100%" style={styles.picture} />
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
    </View>
  );
}

type EnterpriseRowProps = { enterprise: Enterprise; isCurrent: boolean; onPress: () => unknown };

const EnterpriseRow = ({ enterprise, isCurrent, onPress }: EnterpriseRowProps) => (
  <Touchable
    accessibilityRole="button"
    aria-selected={isCurrent}
    onPress={onPress}
    style={[styles.row, isCurrent && styles.current]}
  >
    <Picture name={isCurrent ? 'iconCompanyBlue' : 'iconCompanyGray'} size={px2dp(40)} />
    <Text numberOfLines={2} style={styles.name}>
      {enterprise.entName}
    </Text>
    {isCurrent ? <Picture name="iconTickBlue" size={px2dp(36)} /> : null}
  </Touchable>
);

/** The drawer with the user's companies, where they can switch to another company, join one or leave one. */
export const EnterpriseSwitchPanel = observer(function EnterpriseSwitchPanel({ visible, ...props }: PanelProps) {
  const { userStore, authorityStore } = useStore();
  const { joinEnterprise: join } = authorityStore;
  const { enterpriseList, enterpriseListState: state, enterpriseInfo, role } = userStore;
  const [searched, setSearched] = useState('');
  const forDriver = isDriver(role);

  // The drawer is remounted each time it opens, so this reloads the companies each time.
  useEffectOnce(() => void userStore.getEnterpriseList());

  /** Returns a function that closes the drawer and then calls `next`. */
  const leaveFor = (next?: () => unknown) => () => {
    props.onChange(false);
    return next?.();
  };

  const isMissing = state === 'failed' && !enterpriseList.length;
  const found = enterpriseList.filter(({ entName }) => entName?.includes(searched));
  const nothing =
    state === 'loading' ? (
      <Loading text="正在加载中" style={styles.wait} />
    ) : isMissing ? (
      <LoadFailed reason={userStore.enterpriseListRefusal} onRetry={userStore.getEnterpriseList} />
    ) : searched ? (
      <Text style={styles.nothing}>暂无记录</Text>
    ) : (
      <QVEmpty emptyImg="empty01" desc="您暂时还没有企业噢~" boxStyle={styles.wait} />
    );

  function actions() {
    // What a driver can do depends on whether they belong to a company. If the platform refuses to return the list,
    // `enterpriseInfo` shows whether they do.
    if (state === 'loading' || (forDriver && isMissing && userStore.enterpriseListRefusal === undefined)) return null;
    if (!forDriver) {
      return (
        <>
          <ActionRow title="加入企业" line="即刻启用物流供应链相应服务" onPress={leaveFor(join)} />
          <ActionRow title="团队管理" line="退出企业" onPress={leaveFor(() => goTo('TeamManagement'))} />
        </>
      );
    }
    const hasOne = enterpriseList.length || (isMissing && enterpriseInfo.enterpriseId);
    if (hasOne) return <ActionRow title="退出企业" onPress={leaveFor(props.outTip)} />;
    return <ActionRow title="加入企业" onPress={leaveFor(props.goToJoinEnterprise ?? join)} />;
  }

  return (
    <QVPopup visible={visible} onChange={props.onChange}>
      <View style={styles.panel}>
        <Head title={forDriver ? '企业管理' : '切换企业'} />
        {forDriver ? null : <QVSearchBar placeholder="输入企业名称搜索" onChange={setSearched} />}
        <PagedList
          rows={found}
          keyOf={({ enterpriseId }, index) => enterpriseId ?? String(index)}
          renderRow={(item) => (
            <EnterpriseRow
              enterprise={item}
              isCurrent={item.enterpriseId === enterpriseInfo.enterpriseId}
              onPress={leaveFor(() => userStore.switchEnterprise(item))}
            />
          )}
          empty={nothing}
        />
        {actions()}
      </View>
    </QVPopup>
  );
});

const styles = StyleSheet.create({
  panel: { width: px2dp(640), height: '100%', backgroundColor: Colors.fill1 },
  head: { justifyContent: 'center', paddingHorizontal: px2dp(32), overflow: 'hidden' },
  picture: { position: 'absolute', top: 0, left: 0 },
  title: { fontSize: px2dp(40), lineHeight: px2dp(56), fontWeight: 'bold', color: Colors.text6 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: px2dp(104),
    paddingHorizontal: px2dp(32),
    paddingVertical: px2dp(24),
  },
  current: { backgroundColor: Colors.fill2 },
  name: {
    flex: 1,
    marginHorizontal: px2dp(20),
    fontSize: px2dp(30),
    lineHeight: px2dp(42),
    color: Colors.text6,
  },
  nothing: { marginTop: px2dp(120), fontSize: px2dp(28), textAlign: 'center', color: Colors.text3 },
  wait: { marginTop: px2dp(160) },
  action: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: px2dp(112),
    paddingHorizontal: px2dp(32),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.border1,
  },
  actionTexts: { flex: 1 },
  actionTitle: { fontSize: px2dp(30), lineHeight: px2dp(42), color: Colors.text6 },
  actionLine: { fontSize: px2dp(24), lineHeight: px2dp(34), color: Colors.text3 },
});
