/*
 * Keeps a draft of the home page links in local state and shows it above the services that the
 * platform offers. The draft is copied from the menus once, when the page mounts. In edit mode,
 * tapping a cell changes only this draft. Saving sends the whole draft and then reloads the menus,
 * while cancelling remounts the page so that the draft is copied again.
 */
import { observer } from 'mobx-react-lite';
import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { config } from '@/app/config';
import { remountPages, runInBackground, tip } from '@/app/navigation';
import { type MenuNode, useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { getChildEntries, getHomeEntries, MenuCell } from '@/business/home';
import { Button, HeaderButton, Loaded, QVHeader, Text, Touchable, useServerData } from '@/common';
import { Picture } from '@/images';
import { Icon } from '@/ui-kit';

import { Card } from './parts/Card';
import { isFixedLink, isLinked, maxLinks, withDescendingSortNumbers } from './quickLinks';

type ServiceSectionProps = { title: string; count?: string; right?: ReactNode; children: ReactNode };

/**
 * The count text is rendered even without a count. Its style has flex 1, so it fills the rest of
 * the row and pushes the content of "right" to the edge.
 */
const ServiceSection = ({ title, count, right, children }: ServiceSectionProps) => (
  <Card style={styles.section}>
    <View style={styles.header}>
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      <Text style={styles.count}>{count}</Text>
      {right}
    </View>
    <View style={styles.cells}>{children}</View>
  </Card>
);

/**
 * "as const" keeps the icon names as literal types, and the keys of this object define which
 * actions EditBadge accepts.
 */
const badgeIcons = { add: 'base-icon-plus-circle-fill', remove: 'base-icon-minus-circle-fill' } as const;
const EditBadge = ({ action }: { action: keyof typeof badgeIcons }) => (
  <View style={styles.badge}>
    <Icon name={badgeIcons[action]} size={36} color={action === 'add' ? Colors.success4 : Colors.danger4} />
  </View>
);

/** Lists all services for the user's identity, and lets the user choose which of them to link on the home page. */
export const ApplicationCenter = observer(function ApplicationCenter() {
  const { userStore, authorityStore } = useStore();
  const { role, modCode, userBaseInfo } = userStore;
  const [isEditing, setIsEditing] = useState(false);
  // The initializer runs only on mount, so a later menu reload does not overwrite links that the
  // user is still editing. It also means that only a remount brings the draft back to the state of
  // the menus.
  const [links, setLinks] = useState(() => getChildEntries(getHomeEntries(authorityStore.authorityList), 'QUICK_LINK'));
  // Only the two service sections wait for this result. The link section is rendered outside
  // Loaded, so it appears at once.
  const servicesResult = useServerData(api.passport.listAppKongSys, {
    choose: true,
    modCode,
    type: role,
    userId: userBaseInfo.userId,
    clientCode: config.terminalCode,
  });

  // The order of the checks matters: a service that is already linked is ignored silently, even if
  // the list is full. With a limit of 11, a new service is added to 10 links, but with 11 links it
  // only causes the tip. Linked services have no badge but still call this function in edit mode,
  // so the first check prevents duplicates.
  function addLink(service: MenuNode) {
    if (isLinked(links, service)) return;
    if (links.length >= maxLinks) tip(`首页区块最多添加${maxLinks}个应用`);
    else setLinks([...links, service]);
  }

  // After a failure, the page stays in edit mode and keeps the draft, so the user can try again
  // without choosing the links anew.
  async function saveLinks() {
    // The order of the links is saved as descending sort numbers. For example, two links get 2 and
    // 1, so the first link has the highest number.
    const reply = await api.passport.customizeSysMenu(withDescendingSortNumbers(links));
    if (!reply.success) {
      // If no reply arrived, the platform may still have saved the new links. Reload the menus, because this page reads
      // its links from them when it opens again.
      if (reply.isLost) await runInBackground(authorityStore.reloadMenusAndEnterprise);
      return tip(reply.msg);
    }
    // Edit mode ends before the reload starts, so the user does not wait for the menus. Until
    // then, and afterwards, the page shows the draft, which equals what was just saved.
    setIsEditing(false);
    // The home page, and this page when it opens again, read their links from the menus.
    await authorityStore.reloadMenusAndEnterprise();
  }

  // Outside edit mode, the cell gets neither a badge nor a press handler from here, so tapping it
  // cannot change the links.
  const renderCell = (entry: MenuNode, onPress: () => void, badge?: ReactNode) => (
    <MenuCell
      key={entry.id}
      entry={entry}
      badge={isEditing && badge}
      onClick={isEditing ? onPress : undefined}
      style={styles.cell}
    />
  );
  // The platform may send null instead of a list. The section then shows its title without cells.
  const renderServices = (list?: MenuNode[] | null) =>
    (list ?? []).map((service) =>
      renderCell(service, () => addLink(service), isLinked(links, service) ? undefined : <EditBadge action="add" />),
    );

  // Fixed links get an empty handler rather than none, so tapping them in edit mode does nothing.
  // Other links are removed by object identity, which works because each link comes from the same
  // array that is filtered.
  return (
    <View style={styles.page}>
      <QVHeader
        title="应用中心"
        renderLeft={
          isEditing ? () => <HeaderButton text="取消" color={Colors.text5} onClick={discardChanges} /> : undefined
        }
        renderRight={
          isEditing
            ? () => (
                <Button.Submit
                  text="保存"
                  onClick={saveLinks}
                  boxStyle={styles.saveButton}
                  btnTextStyle={styles.saveButtonText}
                />
              )
            : undefined
        }
      />
      <ScrollView contentContainerStyle={styles.sections}>
        <ServiceSection
          title="首页应用"
          count={`（${links.length}/${maxLinks}）`}
          right={
            isEditing ? undefined : (
              <Touchable accessibilityRole="button" onPress={() => setIsEditing(true)} style={styles.editButton}>
                <Picture name="iconEditWhite" size={px2dp(28)} />
                <Text style={styles.editButtonText}>编辑</Text>
              </Touchable>
            )
          }
        >
          {links.map((link) =>
            isFixedLink(link)
              ? renderCell(link, () => {})
              : renderCell(
                  link,
                  () => setLinks(links.filter((other) => other !== link)),
                  <EditBadge action="remove" />,
                ),
          )}
        </ServiceSection>
        <Loaded result={servicesResult}>
          {({ CORE_SERVICE: coreServices, VALUE_SERVICE: additionalServices }) => (
            <>
              <ServiceSection title="核心服务">{renderServices(coreServices)}</ServiceSection>
              <ServiceSection title="增值服务">{renderServices(additionalServices)}</ServiceSection>
            </>
          )}
        </Loaded>
      </ScrollView>
    </View>
  );
});

/** Remounts the page, which then reads its links from the menus again. */
const discardChanges = () => remountPages('ApplicationCenter');

/**
 * The header is at least as high as the edit button (56), so the cells below do not move when the
 * button disappears in edit mode. The negative offsets of the badge let it overlap the corner of
 * its cell.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  sections: { paddingVertical: px2dp(24) },
  section: { padding: px2dp(24), paddingBottom: px2dp(8) },
  header: { minHeight: px2dp(56), marginBottom: px2dp(16), flexDirection: 'row', alignItems: 'center' },
  title: { fontSize: px2dp(32), lineHeight: px2dp(44), fontWeight: 'bold', color: Colors.text6 },
  count: { flex: 1, fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text3 },
  cells: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { paddingVertical: px2dp(14) },
  badge: { position: 'absolute', top: -px2dp(12), right: -px2dp(16), borderRadius: 99, backgroundColor: Colors.fill1 },
  editButton: {
    height: px2dp(56),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(8),
    paddingHorizontal: px2dp(24),
    borderRadius: px2dp(28),
    backgroundColor: Colors.primary4,
  },
  editButtonText: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text1 },
  saveButton: { width: px2dp(112), height: px2dp(56), marginRight: px2dp(24), borderRadius: px2dp(28) },
  saveButtonText: { fontSize: px2dp(26) },
});
