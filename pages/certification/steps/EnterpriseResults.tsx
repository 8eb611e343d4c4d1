/*
 * Renders one row per company, with an icon for its audit state and a join button. It holds no
 * state: the search screens supply the companies, and `onJoin` receives the whole chosen company.
 */
import { StyleSheet } from 'react-native';

import type { Enterprise } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { EnterpriseRow } from '@/business/enterprise/EnterpriseRow';
import { Button } from '@/common';
import { iconAssets } from '@/images';

type EnterpriseResultsProps = {
  enterprises: readonly Enterprise[];
  onJoin: (enterprise: Enterprise) => unknown;
  /**
   * Decides which join buttons stand out. If it is omitted, all of them do, as in the search by
   * name.
   */
  isHighlighted?: (enterprise: Enterprise) => boolean;
};

/** Lists the companies found by a search, each with a button to join it. */
export const EnterpriseResults = ({ enterprises, onJoin, isHighlighted = () => true }: EnterpriseResultsProps) =>
  enterprises.map((enterprise) => (
    <EnterpriseRow
      key={enterprise.enterpriseId}
      enterprise={enterprise}
      tag={enterprise.auditState?.code === 1 ? iconAssets.iconAuth : iconAssets.iconNoAuth}
      right={
        <Button.Submit
          text="加 入"
          onClick={() => onJoin(enterprise)}
          boxStyle={[styles.button, isHighlighted(enterprise) && styles.highlightedButton]}
          btnTextStyle={isHighlighted(enterprise) ? styles.highlightedText : styles.text}
        />
      }
    />
  ));

/**
 * `highlightedButton` is layered over `button`, so it keeps the size and replaces only the
 * background and border. The text styles are alternatives, and just one of them applies.
 */
const styles = StyleSheet.create({
  button: { width: px2dp(120), height: px2dp(60), borderRadius: px2dp(30), backgroundColor: Colors.fill5 },
  highlightedButton: { borderWidth: 1, borderColor: Colors.primary4, backgroundColor: Colors.fill1 },
  text: { color: Colors.text3 },
  highlightedText: { color: Colors.primary4 },
});
