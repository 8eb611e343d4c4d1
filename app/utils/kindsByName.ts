/** A `place` is a number that is only reckoned with: a point, or a distance. An `id` is a text; 0 names nothing. */
type Kind = 'number' | 'place' | 'text' | 'id' | undefined;
const tableOf = (...rows: [Kind, string][]) =>
  new Map(rows.flatMap(([kind, names]) => names.split(' ').map((name) => [name, kind] as const)));

/** By the last word of a name, in which most say what they hold. */
const words = tableOf(
  ['number', 'type state status way mode flag property rela num count total quota surplus period days new sur'],
  ['number', 'amount price money per cost income expenditure profit weight mileage consumption speed age'],
  ['place', 'distance distince latitude longitude lat lgt lng lon'], // sic
  ['text', 'no name mobile phone card'],
  // Files come mostly by their ids.
  ['id', 'id ids url logo file head'],
);
/** By whole names that say something else, or nothing; and what was found for others. */
const known = tableOf(
  ['text', 'carNum taxpayerNum serviceNum versionNum groupCode templateClauseValue oil'],
  // A pump gets it back as it came.
  [undefined, 'gunNo'],
  ['number', 'mustUpdate fileUploadRoad needReceipt sourceModel payChannel queuePosition reportResult carQuotaSign'],
  ['number', 'operation online dispatch plat licence qua'],
);

function kindOf(name: string) {
  // Names are few, and come thousands of times.
  if (!known.has(name)) {
    const [word] = /[A-Z]*[a-z]*$/.exec(name)!;
    known.set(name, /^is[A-Z]/.test(name) ? 'number' : words.get(word.toLowerCase()));
  }
  return known.get(name);
}

function textOf(name: string, value: number) {
  const kind = kindOf(name);
  if (kind === 'id') return value ? String(value) : '';
  return kind === 'text' ? String(value) : value;
}

const isNumber = (text: string) => /^-?(0|[1-9]\d{0,8})(\.\d+)?$/.test(text);

/** With zeros at its end a text is how the platform wants an amount shown. */
const readsTheSame = (text: string) => String(Number(text)) === text;

/** Codes of states and kinds; those of regions and goods are longer. */
const isShortCode = (name: string, text: string) => name === 'code' && text.length < 5;

/**
 * Many services send numbers as texts, and some an id or the number of a waybill as a number. Each field of a reply becomes
 * what its name says, as screens compare, add and cut it.
 */
export function kindsByName(value: unknown, holder = '') {
  if (Array.isArray(value)) {
    value.forEach((one, at) => {
      if (typeof one === 'number') value[at] = textOf(holder, one);
      else kindsByName(one);
    });
  } else if (value && typeof value === 'object') {
    const fields = value as Record<string, unknown>;
    for (const name in fields) {
      const field = fields[name];
      if (name === 'id' && 'gunNo' in fields) continue; // The pump gets this one back, too.
      if (typeof field === 'object') kindsByName(field, name);
      else if (typeof field === 'number') fields[name] = textOf(name, field);
      else if (typeof field === 'string' && isNumber(field)) {
        // A state may come as a record: {value: 2, name: "选择路线"}.
        const kind = kindOf(name === 'value' ? holder : name);
        const isMeant = kind === 'number' || isShortCode(name, field);
        if (kind === 'place' || (isMeant && readsTheSame(field))) fields[name] = Number(field);
      }
    }
  }
}
