import { goTo } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { Text } from '@/common';

import type { Article } from '../agreementUtils';

/** The titles of articles as links, in a running text. */
export const ArticleLinks = ({ articles }: { articles: (Article | null)[] }) =>
  articles
    .filter((article) => article !== null)
    .map(({ code, title, content }, i) => (
      <Text key={code}>
        {i > 0 && '、'}
        <Text style={{ color: Colors.primary4 }} onPress={() => goTo('CustAgreement', { title, content })}>
          {`《${title}》`}
        </Text>
      </Text>
    ));
