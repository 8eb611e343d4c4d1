/*
 * Renders whatever sections the menus contain, without knowing their codes, so a new menu node
 * appears here without a code change. Visibility is checked on two levels: first for the nodes in
 * the page, then for the entries within each section. Without a token, a prompt to log in appears
 * above the sections.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';

import { goTo } from '@/app/navigation';
import { type MenuNode, useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import {
  getHomeEntries,
  getVisibleEntries,
  HomeBar,
  HomeFrame,
  MenuCell,
  MenusGate,
  useMenuReload,
} from '@/business/home';
import { PictureMessage, Text } from '@/common';

import { Card } from './parts/Card';

/** One menu node of the home page with its entries, two per row. */
const HomeMenuSection = ({ node }: { node: MenuNode }) => (
  <Card style={styles.section}>
    <Text accessibilityRole="header" style={styles.title}>
      {node.name}
    </Text>
    <View style={styles.cells}>
      {getVisibleEntries(node.children).map((entry, index) => (
        <View key={entry.id ?? entry.code} style={styles.cell}>
          {index % 2 === 1 && <View style={styles.separator} />}
          <MenuCell showsDescription entry={entry} columns={1} size={76} />
        </View>
      ))}
    </View>
  </Card>
);

/** The home page of partner companies, with one section for each menu node from the platform. */
export const CommonMainEnterpriseYW = observer(function CommonMainEnterpriseYW() {
  // Both stores are read while rendering, so the observer updates the page when the user logs in
  // or the menus change.
  const { userStore, authorityStore } = useStore();
  const reloadMenusAfterFirstCall = useMenuReload();
  // Each call requests the company list, whether or not it comes from a pull to refresh. Both
  // requests run in parallel, and the promise resolves when both are done.
  const reload = () => Promise.all([reloadMenusAfterFirstCall(), userStore.getEnterpriseList()]);

  return (
    <HomeFrame
      onReload={reload}
      picture="commonEnterpriseYwHeaderBg"
      pictureHeight={360}
      floatingHeader={<HomeBar toolsVariant="plain" />}
    >
      <HomeBar toolsVariant="none" />
      <View style={styles.sections}>
        {userStore.tokenId ? null : (
          <PictureMessage
            lines="登录后，可使用合作企业的服务"
            button={{ text: '去登录', onClick: () => goTo('LoginView') }}
          />
        )}
        <MenusGate>
          {getVisibleEntries(getHomeEntries(authorityStore.authorityList)).map((node) => (
            <HomeMenuSection key={node.id ?? node.code} node={node} />
          ))}
        </MenusGate>
      </View>
    </HomeFrame>
  );
});

/**
 * The cell width of 50% puts two entries in a row, and the section relies on this when it draws a
 * separator before entries with an odd index, such as 1 and 3. A different number of columns needs
 * a change in both places.
 */
const styles = StyleSheet.create({
  sections: { marginTop: px2dp(186) },
  section: { paddingTop: px2dp(28), paddingBottom: px2dp(12) },
  title: {
    marginHorizontal: px2dp(28),
    fontSize: px2dp(32),
    lineHeight: px2dp(44),
    fontWeight: 'bold',
    color: Colors.text6,
  },
  cells: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: '50%', flexDirection: 'row', alignItems: 'center', paddingVertical: px2dp(24) },
  separator: { width: StyleSheet.hairlineWidth, height: px2dp(64), backgroundColor: Colors.border1 },
});
