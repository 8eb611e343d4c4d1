/*
 * Renders one card of a container report and keeps no state of its own. Values are read from the
 * editor at `position`, and changes go back to the same position: `expectPhotos` runs before
 * photos are added, `setPictures` takes the files, and `change` stores the typed number. Typing is
 * reduced to digits, at most seven, which is the length that `validateContainerReport` requires.
 */
import { StyleSheet, View } from 'react-native';

import { px2dp } from '@/app/theme';
import { ExampleTile, FieldTitle, NumberField, placeTypeOf, VoucherField } from '@/business/receipt';

import { type CardPosition, cardsOf, type ReportEditor } from '../useReportEditor';

type ContainerFieldsProps = { editor: ReportEditor; position: CardPosition };

/** File id of the platform's sample photo, which shows a container with a readable number. */
const exampleFileId = 'A2402EC2648240B88628D9A0FCA36412';

/** The fields of a container report: a photo and, for 提箱 and 接箱, the container's number. */
export function ContainerFields({ editor, position }: ContainerFieldsProps) {
  // Both indexes must exist, because the card is destructured without a check. A report that was
  // never sent still works with card 0, since `cardsOf` adds an empty card to it.
  const report = editor.reports[position.reportIndex];
  const { fileUrl, boxNo } = cardsOf(report)[position.cardIndex];
  return (
    <>
      <View style={styles.pictures}>
        <VoucherField
          title="箱号图片"
          required
          cameraOnly
          limit={1}
          contentBefore={<ExampleTile fileId={exampleFileId} />}
          fileUrl={fileUrl}
          onBeforeAddPhotos={() => editor.expectPhotos(position)}
          onChange={(files) => editor.setPictures(position, files)}
        />
      </View>
      {placeTypeOf(report).needsContainerNumber ? (
        <View>
          <FieldTitle title="对应箱号" required />
          <NumberField
            accessibilityLabel="对应箱号"
            value={boxNo}
            onChange={(text) => editor.change(position, { boxNo: text })}
            clean={(text) => text.replace(/\D/g, '')}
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
