/*
 * Renders the consent dialog on a mocked platform and follows a tapped link through the content
 * request to the navigation.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';

import { mockPlatform, paths, renderPage } from '@/test';

import { PrivacyAgreementPop } from './PrivacyAgreementPop';

test('joins the agreement titles with 、 and 及, and opens each agreement on top of the consent dialog', async () => {
  const path = paths.file.getContentInfoListByCode;
  const { requests } = mockPlatform({ [path]: { data: [{ title: '隐私政策' }] } });
  const articles = ['a', 'b', 'c'].map((code) => ({ contentCode: code, contentTitle: code }));
  const { navigations, container } = renderPage(() => <PrivacyAgreementPop articlesList={articles} />);
  expect(container.textContent).toContain('《a》、《b》及《c》');

  fireEvent.click(screen.getByText('《b》'));
  // The title comes from the reply, not from the list entry "b". The mocked article has no
  // content, so `openArticle` passes an empty string.
  const agreementRoute = { routeName: 'CustAgreement', title: '隐私政策', content: '' };
  await waitFor(() => expect(navigations).toEqual([['goToNext', agreementRoute]]));
  expect(requests).toEqual([[path, ['b']]]);
  expect(screen.getByText('同意并继续')).toBeTruthy();
});
