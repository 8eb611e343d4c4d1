import { Fragment } from 'react';
import { StyleSheet } from 'react-native';

import { goToByName, withPageLock } from '@/app/navigation';
import type { Agreement } from '@/app/stores';
import { Colors } from '@/app/theme';

import { Text } from '../base/Text';

type Article = Pick<Agreement, 'title' | 'content'>;
type AgreementLinksProps<Entry> = {
  /** The platform's list, which can contain null entries. */
  articles: readonly (Entry | null)[];
  /** The separator before the last title; the other titles are separated by "、". */
  lastSeparator?: string;
  /** Overrides the default action. Used for articles whose content still has to be loaded. */
  onOpen?: (article: Entry) => unknown;
};

const openAgreement = ({ title = '', content = '' }: Article) => goToByName('CustAgreement', { title, content });

/** Shows agreement titles as inline links. */
export const AgreementLinks = <Entry extends Article>({
  articles,
  lastSeparator = '、',
  onOpen = openAgreement,
}: AgreementLinksProps<Entry>) =>
  articles
    .filter((article) => article !== null)
    .map((article, index, { length }) => (
      <Fragment key={article.title}>
        {index > 0 && (index === length - 1 ? lastSeparator : '、')}
        <Text accessibilityRole="link" onPress={() => void withPageLock(() => onOpen(article))} style={styles.link}>
          {`《${article.title ?? '协议'}》`}
        </Text>
      </Fragment>
    ));

const styles = StyleSheet.create({ link: { color: Colors.primary4 } });
