/*
 * Leads a user without a company from the choice of search method, through one of two searches, to
 * joining the selected company. Both searches pass their selection to `join`, which registers the
 * user and updates the shared stores. The parent keeps the joined company and hands it back as
 * `joinedEnterprise`, which switches this flow to its success screen. The wizard moves on when the
 * user presses the button there.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { tip } from '@/app/navigation';
import { type Enterprise, store } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { mayHaveSucceeded, PictureMessage, Text, Touchable, WideButton } from '@/common';
import { Picture, type PictureName } from '@/images';

import type { StepProps } from '../progress';

import { ColleagueSearch } from './ColleagueSearch';
import { NameSearch } from './NameSearch';

type JoinEnterpriseFlowProps = {
  /**
   * The success screen shows only `entName`. `join` fills it from `enterpriseName` when a search
   * result has no `entName`.
   */
  joinedEnterprise?: Pick<Enterprise, 'entName'>;
  onJoin: (enterprise: Enterprise) => void;
} & StepProps;

type JoinOptionProps = { icon: PictureName; color: string; title: string; text: string; onPress: () => void };

/**
 * The text column takes all the free width, which keeps the arrow at the right edge.
 */
const JoinOption = ({ icon, color, title, text, onPress }: JoinOptionProps) => (
  <Touchable accessibilityRole="button" onPress={onPress} style={styles.option}>
    <View style={[styles.badge, { backgroundColor: color }]}>
      <Picture name={icon} size={px2dp(44)} />
    </View>
    <View style={styles.textColumn}>
      <Text style={styles.optionTitle}>{title}</Text>
      <Text style={styles.optionText}>{text}</Text>
    </View>
    <Picture name="iconRightGray" size={px2dp(28)} />
  </Touchable>
);

/** Lets a user without a company find one, by its name or through a colleague, and join it. */
export function JoinEnterpriseFlow({ goToNextStep, submitStep, joinedEnterprise, onJoin }: JoinEnterpriseFlowProps) {
  // Undefined shows the two options. A value replaces them with the matching search.
  const [joinMethod, setJoinMethod] = useState<'name' | 'colleague'>();

  async function join(enterprise: Enterprise) {
    const failedReply = await submitStep(
      () => api.user.registerEnterpriseUser({ enterpriseId: enterprise.enterpriseId }),
      async (reply) => {
        // This branch must reload from the platform, because the selected company can't be assumed
        // to be the user's own.
        if (!mayHaveSucceeded(reply)) {
          // The platform has refused, but the user already belongs to a company. Load that company, which may not be
          // the selected one, together with the menus.
          await store.authorityStore.reloadMenusAndEnterprise();
          // A user who has not chosen a role yet has no menus, so the company is loaded separately.
          if (!store.userStore.enterpriseInfo.enterpriseId) await store.userStore.loadDriverEnterprise();
          // Leaves without calling `onJoin`, so no success screen claims that the selected company
          // was joined.
          return goToNextStep();
        }
        // From now on, all requests are made for this company, unless the user is an employee of another company.
        store.userStore.setDriverEnterprise(enterprise);
        // Not awaited, so the success screen appears without waiting for the menus. The company is
        // set in the store first, so the reload already starts with it in place.
        void store.authorityStore.reloadMenusAndEnterprise();
        onJoin({ ...enterprise, entName: enterprise.entName ?? enterprise.enterpriseName });
      },
    );
    // The chosen search stays open after a failure, so the user can try again or pick another
    // company.
    if (failedReply) tip(failedReply.msg);
  }

  // Checked before `joinMethod`, which is still set after a successful join. In the opposite order
  // the search would stay on screen.
  if (joinedEnterprise) {
    return (
      <View style={styles.content}>
        <PictureMessage
          picture="iconBigSuccessGreen"
          title="成功加入"
          lines={joinedEnterprise.entName}
          lineStyle={styles.enterpriseName}
          style={styles.success}
        />
        <WideButton text="继续下一步" onClick={goToNextStep} style={styles.nextButton} />
      </View>
    );
  }
  // Going back unmounts the search, so its input and results are discarded.
  const showOptions = () => setJoinMethod(undefined);
  if (joinMethod === 'name') return <NameSearch onBack={showOptions} onJoin={join} />;
  if (joinMethod === 'colleague') return <ColleagueSearch onBack={showOptions} onJoin={join} />;
  return (
    <View style={styles.content}>
      <Text style={styles.title}>选择加入方式</Text>
      <JoinOption
        icon="iconSearchWhite"
        color={Colors.primary4}
        title="搜索名称加入"
        text="输入企业名称加入"
        onPress={() => setJoinMethod('name')}
      />
      <JoinOption
        icon="iconPhoneWhite"
        color={Colors.success3}
        title="匹配同事手机加入"
        text="输入成员手机号，快速匹配共同企业"
        onPress={() => setJoinMethod('colleague')}
      />
    </View>
  );
}

/**
 * The badge radius of 44 is half its side of 88, which makes it a circle.
 */
const styles = StyleSheet.create({
  content: { flex: 1, marginTop: px2dp(20), paddingHorizontal: px2dp(30), backgroundColor: Colors.fill1 },
  title: { marginVertical: px2dp(32), fontSize: px2dp(36), lineHeight: px2dp(50), fontWeight: 'bold' },
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: px2dp(28),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
  },
  badge: {
    width: px2dp(88),
    height: px2dp(88),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: px2dp(44),
  },
  textColumn: { flex: 1, marginHorizontal: px2dp(24) },
  optionTitle: { fontSize: px2dp(32), lineHeight: px2dp(44), fontWeight: 'bold', color: Colors.text6 },
  optionText: { marginTop: px2dp(4), fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text3 },
  success: { marginTop: px2dp(80) },
  enterpriseName: { color: Colors.primary4 },
  nextButton: { marginTop: px2dp(80) },
});
