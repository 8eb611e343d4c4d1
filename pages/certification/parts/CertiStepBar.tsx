/*
 * Draws the steps that `stepsOf` derives from the progress, in a row with dots between them, below
 * an optional line with the company's name. It keeps no state, so it changes only when its caller
 * passes new values.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';

import type { CertificationProgress } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { Text } from '@/common';
import { Picture } from '@/images';

import { stepsOf } from '../progress';

/** Shows the company that will certify the user, and the progress of the certification. */
export function CertiStepBar({ progress, entName }: { progress: CertificationProgress; entName?: string }) {
  // Dots precede each step except the first, so three steps get two separators. A title is also
  // its step's key and must be unique. Only a step with the status 'doing' is highlighted and
  // announced as the current one.
  return (
    <View>
      {entName ? (
        <View style={styles.enterprise}>
          <Picture name="iconCompanyBlue" size={px2dp(32)} />
          <Text numberOfLines={10} style={styles.enterpriseText}>{`所属企业：${entName}`}</Text>
        </View>
      ) : null}
      <View style={styles.steps}>
        {stepsOf(progress).map(({ title, icon, status }, index) => (
          <Fragment key={title}>
            {index > 0 ? <Text style={styles.dots}>.....</Text> : null}
            <View accessible aria-current={status === 'doing' ? 'step' : undefined} style={styles.step}>
              <Picture name={icon} size={px2dp(56)} />
              <Text style={[styles.title, status === 'doing' && styles.currentTitle]}>{title}</Text>
            </View>
          </Fragment>
        ))}
      </View>
    </View>
  );
}

/**
 * The bottom margin of `dots` (48) equals the title's top margin plus its line height (12 + 36).
 * This lifts the dots to the middle of the icons instead of the middle of the whole step. Change
 * these values together.
 */
const styles = StyleSheet.create({
  enterprise: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(12),
    paddingHorizontal: px2dp(30),
    paddingVertical: px2dp(18),
    backgroundColor: Colors.primary1,
  },
  enterpriseText: { flex: 1, fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text5 },
  steps: {
    height: px2dp(184),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: px2dp(20),
    backgroundColor: Colors.fill1,
  },
  step: { alignItems: 'center' },
  title: { marginTop: px2dp(12), fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text4 },
  currentTitle: { color: Colors.primary4, fontWeight: '500' },
  dots: { marginBottom: px2dp(48), fontSize: px2dp(30), fontWeight: 'bold', color: Colors.primary4 },
});
