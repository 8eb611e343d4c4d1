import { observer } from 'mobx-react-lite';
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useEffectOnce } from '@/app/host';
import { useStore } from '@/app/stores';
import { px2dp } from '@/app/theme';

import { PictureMessage } from '../messages/PictureMessage';

import { MenusLoaded } from './MenusLoaded';

type EnterpriseGateProps = {
  /** Also asks in a box, once when the page opens. */
  ask?: boolean;
  /** Stands above the message where the page's own header is behind the gate. */
  header?: ReactNode;
  children?: ReactNode;
};

/** Shows a page only to those who belong to an enterprise; the others are led to one. */
export const EnterpriseGate = observer(function EnterpriseGate({ ask = false, header, children }: EnterpriseGateProps) {
  const { userStore, authorityStore } = useStore();
  const { hasEnterprise } = userStore;

  useEffectOnce(() => {
    if (ask) authorityStore.haveNoEnterprise();
  });

  if (hasEnterprise) return children;
  return (
    <>
      {header}
      <MenusLoaded>
        <View style={styles.page}>
          <PictureMessage
            picture="empty01"
            lines="您暂时还没有所属企业噢~"
            button={{ text: '加入企业', onClick: authorityStore.joinEnterprise }}
            style={styles.message}
          />
        </View>
      </MenusLoaded>
    </>
  );
});

const styles = StyleSheet.create({ page: { flex: 1 }, message: { marginTop: px2dp(180) } });
