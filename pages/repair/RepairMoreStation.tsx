/*
 * Feeds the shared station list page from the station query, with pagination turned off and a page
 * size of 1000.
 */
import { lists } from '@/app/api/tables/lists';
import { StationListPage } from '@/business/stations';

import { displayFieldsOf } from './stations';

const list = {
  ...lists.repair.queryStation,
  isPagination: false,
  pageSize: 1000,
} as const;

/** The repair stations, nearest first. */
export const RepairMoreStation = () => (
  <StationListPage
    kind="检修站"
    listSource={list}
    requestFields={{ orderByType: 1 }}
    displayFieldsOf={displayFieldsOf}
  />
);
