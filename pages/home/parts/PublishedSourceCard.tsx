/*
 * Derives two destinations from a single menu entry: the publish form and the list of published
 * sources. Both go through `openEntry` with the entry's own `authority` and `code`, so the same
 * permission data applies to both buttons. The count is only displayed and has no effect on the
 * buttons.
 */
import { StyleSheet, View } from 'react-native';

import type { MenuNode } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';
import { Picture } from '@/images';
import { Icon } from '@/ui-kit';

import { Card } from './Card';
import { openEntry } from './openEntry';

/** Shows how many cargo sources the company has published, with a button to publish another one. */
export function PublishedSourceCard({ entry, sourceTotal }: { entry?: MenuNode; sourceTotal?: number }) {
  const { authority, code, url } = entry ?? {};
  // Without an entry, this passes undefined rather than an object with empty fields. `openEntry`
  // depends on that to check first whether the user has to log in or join a company.
  const openPublishForm = () => openEntry(entry && { authority, code, url, sourceType: 1 });
  // Keeps the permission fields but replaces the entry's `url` with a route name.
  const openPublishedSources = () => openEntry(entry && { authority, code, url: 'SupplySharingMyPublishEnt' });
  // The total uses `||`, so 0 shows as "--", just like a count that hasn't arrived.
  return (
    <Card style={styles.card}>
      <View style={styles.header}>
        <Picture name="sourceFabu" height={px2dp(44)} />
        <Touchable accessibilityRole="button" accessibilityLabel="立即发布" onPress={openPublishForm}>
          <Picture name="lijifabu" height={px2dp(52)} />
        </Touchable>
      </View>
      <View style={styles.row}>
        <Picture name="iconStatisticsBlue" size={px2dp(36)} />
        <Text style={styles.text}>
          发布货源 <Text style={styles.total}>{sourceTotal || '--'}</Text> 条
        </Text>
        <Touchable accessibilityRole="button" onPress={openPublishedSources} style={styles.showAllButton}>
          <Text style={styles.showAllText}>查看全部</Text>
          <Icon name="base-icon-chevron-right" size={28} color={Colors.primary4} />
        </Touchable>
      </View>
    </Card>
  );
}

/**
 * The button that shows all sources takes the full height of its row, which makes it easier to
 * tap.
 */
const styles = StyleSheet.create({
  card: { padding: px2dp(24) },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  row: {
    height: px2dp(88),
    marginTop: px2dp(24),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(12),
    paddingLeft: px2dp(20),
    borderRadius: px2dp(8),
    backgroundColor: Colors.fill2,
  },
  text: { flex: 1, fontSize: px2dp(26), lineHeight: px2dp(44), color: Colors.text5 },
  total: { fontFamily: 'D-DIN-Bold', fontSize: px2dp(40), fontWeight: 'bold', color: Colors.text6 },
  showAllButton: { height: '100%', flexDirection: 'row', alignItems: 'center', paddingHorizontal: px2dp(20) },
  showAllText: { fontSize: px2dp(26), color: Colors.primary4 },
});
