import { observer } from 'mobx-react-lite';
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useEffectOnce } from '@/app/host';
import { useStore } from '@/app/stores';
import { px2dp } from '@/app/theme';

import { PictureMessage } from '../messages/PictureMessage';

import { MenusGate } from './MenusGate';

type EnterpriseGateProps = {
  /** Whether to also suggest joining a company in a dialog when the page opens. */
  showsJoinDialog?: boolean;
  /** Shown above the message, for pages whose own header is behind the gate. */
  header?: ReactNode;
  children?: ReactNode;
};

/** Shows a page only to users who belong to a company. Others get a button to join one. */
export const EnterpriseGate = observer(function EnterpriseGate({
  showsJoinDialog = false,
  header,
  children,
}: EnterpriseGateProps) {
  const { userStore, authorityStore } = useStore();
  const { hasEnterprise } = userStore;

  useEffectOnce(() => {
    if (showsJoinDialog) authorityStore.haveNoEnterprise();
  });

  if (hasEnterprise) return children;
  return (
    <>
      {header}
      <MenusGate>
        <View style={styles.content}>
          <PictureMessage
            picture="empty01"
            lines="您暂时还没有所属企业噢~"
            button={{ text: '加入企业', onClick: authorityStore.goToJoinEnterprise }}
            style={styles.message}
          />
        </View>
      </MenusGate>
    </>
  );
});

const styles = StyleSheet.create({ content: { flex: 1 }, message: { marginTop: px2dp(180) } });
