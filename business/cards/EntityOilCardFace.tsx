import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { px2dp } from '@/app/theme';
import { Text } from '@/common';

import { CardFace, CardFaceButtons } from './CardFace';

type BottomItem = { id: string | number; text: string };

type EntityOilCardFaceProps = {
  /** Whether to grey out the owner's name and the strip below the card. The card can still be tapped. */
  disable?: boolean;
  companyType?: string;
  companyName?: string;
  owner?: string;
  cardNumber?: string;
  cardClick?: () => unknown;
  /** The content of the strip below the card: buttons, or a function that renders custom content. */
  renderBottomContent?: readonly BottomItem[] | (() => ReactNode);
  bottomContentClick?: (item: BottomItem) => unknown;
};

/** Formats a card number as printed on the card: in groups of four, no matter how it was typed. */
export const formatCardNumber = (number: string) => number.replace(/\s/g, '').replace(/.{4}/g, '$& ');

/** A physical fuel card that the driver carries. */
export function EntityOilCardFace({ disable, cardNumber = '', ...props }: EntityOilCardFaceProps) {
  const { owner, renderBottomContent: bottomContent, bottomContentClick } = props;
  const overlayColor = disable ? 'rgba(131,130,127,0.6)' : 'rgba(0,0,0,0.6)';
  return (
    <View style={styles.card}>
      <CardFace
        colors={['#E8A33D', '#B5651D']}
        companyName={props.companyType}
        note={props.companyName}
        badge={
          owner ? (
            <Text numberOfLines={1} style={[styles.owner, { backgroundColor: overlayColor }]}>
              {owner}
            </Text>
          ) : null
        }
        amount={formatCardNumber(cardNumber)}
        cardClick={props.cardClick}
      />
      {typeof bottomContent === 'function' ? (
        <View style={{ backgroundColor: overlayColor }}>{bottomContent()}</View>
      ) : null}
      {typeof bottomContent === 'object' ? (
        <CardFaceButtons
          color={overlayColor}
          buttons={bottomContent.map((item) => ({ text: item.text, onClick: () => bottomContentClick?.(item) }))}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: px2dp(24), overflow: 'hidden' },
  owner: {
    maxWidth: px2dp(220),
    paddingHorizontal: px2dp(20),
    borderRadius: px2dp(24),
    fontSize: px2dp(26),
    lineHeight: px2dp(46),
    color: '#FFF',
    overflow: 'hidden',
  },
});
