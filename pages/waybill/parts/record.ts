/** The names of the waybill types on the details page. */
export const waybillTypeNames: Record<number, string | undefined> = {
  1: '普通运单',
  2: '短驳运单',
  3: '货源-普通货运',
  4: '货源-公铁联运',
};
