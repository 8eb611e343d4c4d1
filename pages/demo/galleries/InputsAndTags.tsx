/*
 * Shows search bars, inputs, badges, tags, tooltips and a chart with fixed props that put them in
 * different looks. The page holds no state and its search callbacks do nothing, so it keeps none
 * of what is typed here. The samples include harder cases, such as a company name that is long for
 * a search bar and badge counts of 3, 98 and 100.
 */
import { ScrollView, View } from 'react-native';

import { Colors } from '@/app/theme';
import {
  BoxInput,
  DelayChart,
  QVBadge,
  QVInput,
  QVSearchBar,
  QVTag,
  QVTextArea,
  QVToolTip,
  SearchBtn,
  Text,
} from '@/common';
import { Picture } from '@/images';

import { Case } from '../parts/Case';

/**
 * Each string is used as the tag's `type`, as its label and as its React key, so the strings must
 * be unique. The label thus shows exactly which type the tag was given.
 */
const tagTypes = ['default', 'yellow', 'orange', 'blue', 'green', 'success', 'denger', 'transparent', 'unknown'];
/**
 * One function at module level, so the search buttons get the same handler on each render.
 */
const noop = () => {};

/**
 * Something for the badges to sit on. In the badge row the badge comes after the bell inside the
 * same `View`, so it is drawn on top wherever the two overlap.
 */
const Bell = () => (
  <View style={{ padding: 8 }}>
    <Picture name="iconBellBlack" size={24} />
  </View>
);

/** Search bars, inputs, badges and tags. */
export default function InputsAndTags() {
  // The badges stand in an array so that one `map` can pair them with a bell. The wrapping `View`
  // is the outermost element there and needs a key of its own; the index will do, because the
  // array never changes its length or order. In the tooltip row, the empty `flex: 1` view takes up
  // the free width and pushes the second tooltip to the right edge, so that both sides of the
  // screen are covered.
  return (
    <ScrollView contentContainerStyle={{ paddingVertical: 12 }}>
      <Case fullWidth title="QVSearchBar">
        <QVSearchBar placeholder="请输入车牌号" />
      </Case>
      <Case fullWidth title="有文字，可搜索">
        <QVSearchBar showAction value="顺达物流有限公司昆明分公司西山区第一营业部" />
      </Case>
      <Case fullWidth title="筛选：未用、打开、有三项">
        <QVSearchBar showAction actionText="筛选" isBtnIcon />
        <QVSearchBar showAction actionText="筛选" isBtnIcon btnStatus />
        <QVSearchBar showAction actionText="筛选" isBtnIcon filterNumber={3} />
      </Case>
      <Case title="SearchBtn" row>
        <SearchBtn onSearch={noop} />
        <SearchBtn onSearch={noop} isBtnIcon filterNumber={12} />
      </Case>
      <Case title="QVInput">
        <QVInput clearable value="李建国" prefixIcon="qvor-icon-driver" />
        <View style={{ height: 8 }} />
        <QVInput type="password" value="123456" border="bottom" />
        <View style={{ height: 8 }} />
        <QVInput border="none" suffix={<Text>元</Text>} keyboardType="decimal-pad" />
      </Case>
      <Case title="BoxInput">
        <View style={{ gap: 8, padding: 12, backgroundColor: Colors.fill1 }}>
          <BoxInput placeholder="请输入提货码" />
          <BoxInput label="毛重" unit="吨" placeholder="必填" keyboardType="decimal-pad" />
        </View>
      </Case>
      <Case title="QVTextArea">
        <QVTextArea maxLength={50} defaultValue="装货前请联系仓库" />
      </Case>
      <Case title="QVBadge" row>
        {[
          <QVBadge key={0} value={3} />,
          <QVBadge key={1} value={98} />,
          <QVBadge key={2} value={100} />,
          <QVBadge key={3} isDot />,
        ].map((badge, i) => (
          <View key={i}>
            <Bell />
            {badge}
          </View>
        ))}
      </Case>
      <Case title="QVTag" row>
        {tagTypes.map((type) => (
          <QVTag key={type} type={type} name={type} />
        ))}
        <QVTag type="blue" size="small" name="small" />
      </Case>
      <Case title="QVToolTip，左、右" row>
        <QVToolTip content="运费按装货吨数计算，不足一吨按一吨计。">
          <Picture name="iconQuestionGray" size={18} />
        </QVToolTip>
        <View style={{ flex: 1 }} />
        <QVToolTip content="到付运费由收货方支付。" width={160}>
          <Text style={{ color: Colors.primary4 }}>到付说明</Text>
        </QVToolTip>
      </Case>
      <Case fullWidth title="DelayChart">
        <DelayChart height={60} delay={60_000}>
          {null}
        </DelayChart>
      </Case>
    </ScrollView>
  );
}
