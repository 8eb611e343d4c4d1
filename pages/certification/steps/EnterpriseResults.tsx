import { StyleSheet } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { type Enterprise, EnterpriseRow } from '@/business/enterprise/EnterpriseRow';
import { Button } from '@/common';
import { iconAssets } from '@/images';

type EnterpriseResultsProps = {
  enterprises: readonly Enterprise[];
  join: (enterprise: Enterprise) => unknown;
  /** Whether a row's button is highlighted. */
  isOffered?: (enterprise: Enterprise) => boolean;
};

/** Lists the companies found by a search, each with a button to join it. */
export const EnterpriseResults = ({ enterprises, join, isOffered = () => true }: EnterpriseResultsProps) =>
  enterprises.map((enterprise) => (
    <EnterpriseRow
      key={enterprise.enterpriseId}
      enterprise={enterprise}
      tag={enterprise.auditState?.code === 1 ? iconAssets.iconAuth : iconAssets.iconNoAuth}
      right={
        <Button.Submit
          text="加 入"
          onClick={() => join(enterprise)}
          boxStyle={[styles.button, isOffered(enterprise) && styles.offered]}
          btnTextStyle={isOffered(enterprise) ? styles.offeredText : styles.text}
        />
      }
    />
  ));

const styles = StyleSheet.create({
  button: { width: px2dp(120), height: px2dp(60), borderRadius: px2dp(30), backgroundColor: Colors.fill5 },
  offered: { borderWidth: 1, borderColor: Colors.primary4, backgroundColor: Colors.fill1 },
  text: { color: Colors.text3 },
  offeredText: { color: Colors.primary4 },
});
