/*
 * Lays out a profile page: portrait, optional badge, name, phone number, join date and a row of
 * figures, above a fixed call button. The page holds no state and loads nothing; its content comes
 * from the props. The number on display and the number that is dialled both come from
 * phoneNumberOf, so they agree, and a business number wins over the personal one. Without a
 * number, callPhone shows a tip instead of dialling.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { _ } from '@/app/utils';
import { QVHeader, Text, Touchable, WideButton } from '@/common';
import { iconAssets, Picture } from '@/images';

import { callPhone, formatJoinDate, type Person, phoneNumberOf } from '../people';

type Badge = { text: string; isPositive?: boolean; onClick?: () => void };
/**
 * The caption doubles as the React key in the row of figures, so captions within one stats array
 * must differ.
 */
type Stat = { value?: number; caption: string };

type PersonPageProps = {
  title: string;
  /**
   * An empty or missing head falls back to the default avatar, and a missing joinTime leaves the
   * date after its label blank.
   */
  person: Person;
  /** The person's status, shown on the edge of the portrait. */
  badge?: Badge;
  stats: Stat[];
  callButtonText: string;
};

/**
 * The icon is chosen in order: isPositive gives the green tick even if there is an onClick;
 * otherwise onClick gives the question mark, and a badge with neither gets the clock. Without
 * onClick the badge is disabled and has no button role, so it reads as plain status.
 */
const PersonBadge = ({ text, isPositive, onClick }: Badge) => (
  <Touchable
    accessibilityRole={onClick && 'button'}
    disabled={!onClick}
    hitSlop={8}
    onPress={onClick}
    style={[styles.badge, isPositive && styles.positive]}
  >
    <Picture
      name={isPositive ? 'iconSuccessGreen' : onClick ? 'iconQuestionGray' : 'iconClockGrayDeep'}
      size={px2dp(28)}
    />
    <Text style={[styles.badgeText, isPositive && styles.positiveText]}>{text}</Text>
  </Touchable>
);

/**
 * The default replaces an undefined value, so a figure that the server leaves out is shown as 0.
 */
const StatBox = ({ value = 0, caption }: Stat) => (
  <View style={styles.statBox}>
    <Text style={styles.value}>{value}</Text>
    <LinearGradient colors={['#FFC55D', '#BB934B']} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.bar} />
    <Text style={styles.caption}>{caption}</Text>
  </View>
);

/** Shows a driver or a cargo owner, with a button to call them. */
export const PersonPage = ({ title, person, badge, stats, callButtonText }: PersonPageProps) => (
  <View style={styles.page}>
    <QVHeader title={title} />
    <ScrollView>
      <View style={styles.person}>
        <Picture
          source={person.head ? { uri: _.ovImageUrl(person.head, 336) } : iconAssets.avatarDefault}
          size={px2dp(224)}
          style={styles.avatar}
        />
        {badge ? <PersonBadge {...badge} /> : null}
        <Text style={styles.name}>{person.name}</Text>
        <Text selectable style={styles.mobile}>
          {phoneNumberOf(person)}
        </Text>
        <Text style={styles.joinDate}>{`入驻时间：${formatJoinDate(person.joinTime)}`}</Text>
      </View>
      <View style={styles.stats}>
        {stats.map((stat) => (
          <StatBox key={stat.caption} {...stat} />
        ))}
      </View>
    </ScrollView>
    <View style={styles.footer}>
      <WideButton text={callButtonText} onClick={() => callPhone(phoneNumberOf(person))} style={styles.callButton} />
    </View>
  </View>
);

/**
 * Several numbers depend on each other. The avatar radius of 112 is half of its size of 224, which
 * makes a circle. The badge is 34 + 2 × 6 = 46 high, so its top margin of -24 lays about half of
 * it over the portrait. The joinDate radius of 26 is half of its line height of 52, which gives
 * round ends.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  person: {
    alignItems: 'center',
    paddingVertical: px2dp(48),
    borderBottomLeftRadius: px2dp(32),
    borderBottomRightRadius: px2dp(32),
    backgroundColor: Colors.fill1,
  },
  avatar: { borderRadius: px2dp(112), overflow: 'hidden' },
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(6),
    marginTop: -px2dp(24),
    paddingHorizontal: px2dp(20),
    paddingVertical: px2dp(6),
    borderRadius: px2dp(24),
    backgroundColor: '#F5F5F5',
  },
  positive: { backgroundColor: '#E9F8E9' },
  badgeText: { fontSize: px2dp(24), lineHeight: px2dp(34), color: '#999896' },
  positiveText: { color: '#2CBD26' },
  name: { marginTop: px2dp(24), fontSize: px2dp(40), lineHeight: px2dp(56), color: '#343332' },
  mobile: { marginTop: px2dp(8), fontSize: px2dp(28), lineHeight: px2dp(40), color: '#999896' },
  joinDate: {
    marginTop: px2dp(24),
    paddingHorizontal: px2dp(24),
    borderRadius: px2dp(26),
    backgroundColor: '#F5F5F5',
    fontSize: px2dp(24),
    lineHeight: px2dp(52),
    color: '#999896',
    overflow: 'hidden',
  },
  stats: { flexDirection: 'row', gap: px2dp(48), margin: px2dp(48) },
  statBox: {
    flex: 1,
    height: px2dp(282),
    alignItems: 'center',
    justifyContent: 'center',
    gap: px2dp(24),
    borderRadius: px2dp(24),
    backgroundColor: Colors.fill1,
  },
  value: { fontSize: px2dp(56), lineHeight: px2dp(72), color: '#343332' },
  bar: { width: px2dp(32), height: px2dp(4), borderRadius: px2dp(2) },
  caption: { fontSize: px2dp(26), lineHeight: px2dp(36), color: '#999896' },
  footer: { padding: px2dp(35), paddingBottom: px2dp(60) },
  callButton: { borderRadius: px2dp(12), backgroundColor: '#BA914A' },
});
