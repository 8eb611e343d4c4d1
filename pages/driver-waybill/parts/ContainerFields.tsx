import { StyleSheet, View } from 'react-native';

import { px2dp } from '@/app/theme';
import { ExampleTile, FieldTitle, NumberField, placeTypeOf, VoucherField } from '@/business/receipt';

import { type CardPlace, cardsOf, type Reports } from '../useReports';

type ContainerFieldsProps = { reports: Reports; place: CardPlace };

/** File id of the platform's sample photo, which shows a container with a readable number. */
const example = 'A2402EC2648240B88628D9A0FCA36412';

/** The fields of a container report: a photo and, for 提箱 and 接箱, the container's number. */
export function ContainerFields({ reports, place }: ContainerFieldsProps) {
  const report = reports.reports[place.report];
  const { fileUrl, boxNo } = cardsOf(report)[place.card];
  return (
    <>
      <View style={styles.pictures}>
        <VoucherField
          title="箱号图片"
          required
          cameraOnly
          limit={1}
          contentBefore={<ExampleTile fileId={example} />}
          fileUrl={fileUrl}
          onBeforePhotos={() => reports.expectPhotos(place)}
          onChange={(files) => reports.setPictures(place, files)}
        />
      </View>
      {placeTypeOf(report).needsContainerNumber ? (
        <View>
          <FieldTitle title="对应箱号" required />
          <NumberField
            accessibilityLabel="对应箱号"
            value={boxNo}
            onChange={(text) => reports.change(place, { boxNo: text })}
            clean={(typed) => typed.replace(/\D/g, '')}
            keyboardType="number-pad"
            placeholder="请先上传图片"
            maxLength={7}
          />
        </View>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({ pictures: { marginBottom: -px2dp(8) } });
