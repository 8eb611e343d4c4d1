import { StyleSheet } from 'react-native';

import { goTo } from '@/app/navigation';
import { type MenuNode, store } from '@/app/stores';
import { px2dp } from '@/app/theme';
import { getVisibleEntries, MenuCell } from '@/business/home';
import { Picture } from '@/images';

import { maxLinks } from '../quickLinks';

import { Card } from './Card';

/** Only logged-in users who belong to a company can change the links. */
function openApplicationCenter() {
  const { haveNoLogin, haveNoEnterprise } = store.authorityStore;
  if (!haveNoLogin() && !haveNoEnterprise()) goTo('ApplicationCenter');
}

/** Shows the links that the user has put on the home page, with a button to change them. */
export function QuickLinkGrid({ links }: { links: MenuNode[] }) {
  return (
    <Card style={styles.card}>
      <Picture name="commonMainServiceBg" width="100%" height="100%" style={styles.background} />
      {getVisibleEntries(links.slice(0, maxLinks)).map((entry) => (
        <MenuCell key={entry.id} entry={entry} style={styles.cell} />
      ))}
      <MenuCell entry={{ name: '更多' }} picture="iconMoreMian" onClick={openApplicationCenter} style={styles.cell} />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', flexWrap: 'wrap', paddingVertical: px2dp(12) },
  background: { position: 'absolute', top: 0, left: 0 },
  cell: { paddingVertical: px2dp(14) },
});
