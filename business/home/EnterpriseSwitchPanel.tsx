/*
 * Shows the user's companies in a drawer and offers what the user can do with them. Opening it
 * loads the list into `userStore`, and the observer renders again as the list and its loading
 * state change. The search text filters the loaded list locally, without another request. The role
 * decides the rest: drivers get a single action to leave or join and no search field, while others
 * get the search and two fixed actions. Choosing a company or an action closes the drawer first
 * and then does the work.
 */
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

/**
 * Only drivers use these callbacks. Without `outTip`, the row for leaving just closes the drawer;
 * without `goToJoinEnterprise`, the function of the same name in `authorityStore` is used.
 */
export type EnterpriseDrawerCallbacks = {
  /** Called when a driver wants to leave their company; the home page asks for confirmation. */
  outTip?: () => unknown;
  /** Opens the page where a driver without a company can join one. */
  goToJoinEnterprise?: () => unknown;
};

type PanelProps = EnterpriseDrawerCallbacks & { visible: boolean; onChange: (visible: boolean) => unknown };
type ActionRowProps = { title: string; description?: string; onPress: () => unknown };

const ActionRow = ({ title, description, onPress }: ActionRowProps) => (
  <Touchable accessibilityRole="button" onPress={onPress} style={styles.actionRow}>
    <View style={styles.actionTextColumn}>
      <Text style={styles.actionTitle}>{title}</Text>
      {description ? <Text style={styles.actionDescription}>{description}</Text> : null}
    </View>
    <Picture name="iconRightGray" size={px2dp(28)} />
  </Touchable>
);

function DrawerHeader({ title }: { title: string }) {
  // The inset is added to the height as well as to the padding, so the title keeps its 160 units
  // below the inset. With a top inset of 40, the header is `px2dp(160) + 40` high.
  const insetStyle = useHeaderInsetStyle();
  return (
    <View style={[styles.head, insetStyle, { height: px2dp(160) + insetStyle.paddingTop }]}>
      <Picture name="selectEnterpriseHeaderBg" width="100%" height="100%" style={styles.picture} />
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
    </View>
  );
}

type EnterpriseOptionProps = { enterprise: Enterprise; isCurrent: boolean; onPress: () => unknown };

/**
 * The current company is marked by background, blue icon and tick, and by `aria-selected` for
 * assistive technology.
 */
const EnterpriseOption = ({ enterprise, isCurrent, onPress }: EnterpriseOptionProps) => (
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
  // Renamed because `props` has a callback of the same name, which takes precedence for drivers.
  const { goToJoinEnterprise: openJoinPage } = authorityStore;
  const { enterpriseList, enterpriseListState: state, enterpriseInfo, role } = userStore;
  const [searchText, setSearchText] = useState('');
  const isForDriver = isDriver(role);

  // The drawer is remounted each time it opens, so this reloads the companies each time.
  useEffectOnce(() => void userStore.getEnterpriseList());

  /** Returns a function that closes the drawer and then calls `action`. */
  const createClosingHandler = (action?: () => unknown) => () => {
    // Closing comes first, so the drawer does not stay open over the page or the confirmation that
    // `action` may bring up, nor wait for a switch to finish.
    props.onChange(false);
    return action?.();
  };

  // If a reload fails while an earlier list is still in the store, those companies stay usable and
  // no error is shown.
  const isListUnavailable = state === 'failed' && !enterpriseList.length;
  // An empty search text matches every name, so the whole list appears until the user types. The
  // match is case-sensitive and finds any part of the name: "恒通" finds "恒通运输".
  const matches = enterpriseList.filter(({ entName }) => entName?.includes(searchText));
  // The order of the cases matters. Loading and failure come before the search text; otherwise a
  // user who types early would be told that nothing was found although no list has arrived.
  const emptyContent =
    state === 'loading' ? (
      <Loading text="正在加载中" style={styles.placeholder} />
    ) : isListUnavailable ? (
      <LoadFailed reason={userStore.enterpriseListRefusalReason} onRetry={userStore.getEnterpriseList} />
    ) : searchText ? (
      <Text style={styles.noResults}>暂无记录</Text>
    ) : (
      <QVEmpty emptyImg="empty01" desc="您暂时还没有企业噢~" boxStyle={styles.placeholder} />
    );

  // Returns the action rows below the list, or null while it is unknown which ones apply. An
  // undefined refusal reason with a failed list means that the platform gave no answer, so a
  // driver gets no action then. Other users get theirs even after a failure, since these do not
  // depend on the list.
  function renderActions() {
    // What a driver can do depends on whether they belong to a company. If the platform refuses to return the list,
    // `enterpriseInfo` shows whether they do.
    if (
      state === 'loading' ||
      (isForDriver && isListUnavailable && userStore.enterpriseListRefusalReason === undefined)
    )
      return null;
    // These users can belong to several companies, so joining is offered regardless of the list,
    // and leaving is reached through the team page.
    if (!isForDriver) {
      return (
        <>
          <ActionRow
            title="加入企业"
            description="即刻启用物流供应链相应服务"
            onPress={createClosingHandler(openJoinPage)}
          />
          <ActionRow
            title="团队管理"
            description="退出企业"
            onPress={createClosingHandler(() => goTo('TeamManagement'))}
          />
        </>
      );
    }
    // The stored company counts only if the list is unavailable. With a refused request and the
    // stored id "E1", the driver can leave; with a list that loaded empty, the same id is ignored
    // and joining is offered.
    const hasEnterprise = enterpriseList.length || (isListUnavailable && enterpriseInfo.enterpriseId);
    if (hasEnterprise) return <ActionRow title="退出企业" onPress={createClosingHandler(props.outTip)} />;
    return <ActionRow title="加入企业" onPress={createClosingHandler(props.goToJoinEnterprise ?? openJoinPage)} />;
  }

  return (
    <QVPopup visible={visible} onChange={props.onChange}>
      <View style={styles.panel}>
        <DrawerHeader title={isForDriver ? '企业管理' : '切换企业'} />
        {isForDriver ? null : <QVSearchBar placeholder="输入企业名称搜索" onChange={setSearchText} />}
        <PagedList
          rows={matches}
          keyOf={({ enterpriseId }, index) => enterpriseId ?? String(index)}
          renderRow={(item) => (
            <EnterpriseOption
              enterprise={item}
              isCurrent={item.enterpriseId === enterpriseInfo.enterpriseId}
              onPress={createClosingHandler(() => userStore.switchEnterprise(item))}
            />
          )}
          empty={emptyContent}
        />
        {renderActions()}
      </View>
    </QVPopup>
  );
});

/**
 * The header picture is positioned absolutely and rendered before the title, so it lies behind the
 * title without taking up space, and `overflow` clips it to the header.
 */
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
  noResults: { marginTop: px2dp(120), fontSize: px2dp(28), textAlign: 'center', color: Colors.text3 },
  placeholder: { marginTop: px2dp(160) },
  actionRow: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: px2dp(112),
    paddingHorizontal: px2dp(32),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.border1,
  },
  actionTextColumn: { flex: 1 },
  actionTitle: { fontSize: px2dp(30), lineHeight: px2dp(42), color: Colors.text6 },
  actionDescription: { fontSize: px2dp(24), lineHeight: px2dp(34), color: Colors.text3 },
});
