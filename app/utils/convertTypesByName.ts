/**
 * A `place` is a number that is only used for calculations: a coordinate or a distance. An `id` is a string; 0 means
 * that there is no id.
 */
type Kind = 'number' | 'place' | 'text' | 'id' | undefined;
const tableOf = (...rows: [Kind, string][]) =>
  new Map(rows.flatMap(([kind, names]) => names.split(' ').map((name) => [name, kind] as const)));

/** Types by the last word of a field's name, which usually says what the field contains. */
const words = tableOf(
  ['number', 'type state status way mode flag property rela num count total quota surplus period days new sur'],
  ['number', 'amount price money per cost income expenditure profit weight mileage consumption speed age'],
  ['place', 'distance distince latitude longitude lat lgt lng lon'], // sic
  ['text', 'no name mobile phone card'],
  // File fields usually contain a file id.
  ['id', 'id ids url logo file head'],
);
/**
 * Types by the whole name, for fields whose last word is missing from the table above or misleading. `kindOf` also uses
 * this map as a cache for all other names.
 */
const known = tableOf(
  ['text', 'carNum taxpayerNum serviceNum versionNum groupCode templateClauseValue oil'],
  // Sent back to the pump, so it must keep its type.
  [undefined, 'gunNo'],
  ['number', 'mustUpdate fileUploadRoad needReceipt sourceModel payChannel queuePosition reportResult carQuotaSign'],
  ['number', 'operation online dispatch plat licence qua'],
);

function kindOf(name: string) {
  // Cached, because there are few names, and each of them appears thousands of times.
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

/**
 * A string with trailing zeros, such as "1200.50", is an amount that the platform has formatted for display. It stays a
 * string.
 */
const readsTheSame = (text: string) => String(Number(text)) === text;

/** State and type codes are short, and become numbers. Region and goods codes are longer, and stay strings. */
const isShortCode = (name: string, text: string) => name === 'code' && text.length < 5;

/**
 * Gives each field of a reply the type that its name implies. Many services send numbers as strings, and some send ids
 * as numbers.
 */
export function convertTypesByName(value: unknown, holder = '') {
  if (Array.isArray(value)) {
    value.forEach((item, index) => {
      if (typeof item === 'number') value[index] = textOf(holder, item);
      else convertTypesByName(item);
    });
  } else if (value && typeof value === 'object') {
    const fields = value as Record<string, unknown>;
    for (const name in fields) {
      const field = fields[name];
      if (name === 'id' && 'gunNo' in fields) continue; // This id is sent back to the pump, so it must keep its type.
      if (typeof field === 'object') convertTypesByName(field, name);
      else if (typeof field === 'number') fields[name] = textOf(name, field);
      else if (typeof field === 'string' && isNumber(field)) {
        // A state can also be an object: {value: 2, name: "选择路线"}. The type of `value` then depends on the name of the
        // field that contains the object.
        const kind = kindOf(name === 'value' ? holder : name);
        const isMeant = kind === 'number' || isShortCode(name, field);
        if (kind === 'place' || (isMeant && readsTheSame(field))) fields[name] = Number(field);
      }
    }
  }
}
