/** A `place` is a number that is only reckoned with: a point, or a distance. */
type Kind = 'number' | 'place' | 'text' | undefined;
const known = new Map<string, Kind>();
const are = (kind: Kind, names: string) => names.split(' ').forEach((name) => known.set(name, kind));

// By the last word of a name, in which most say what they hold.
are('number', 'type state status sign way mode flag property rela num count total quota surplus period days new sur');
are('number', 'amount price money per cost income expenditure profit weight mileage consumption speed age');
are('place', 'distance distince latitude longitude lat lgt lng lon'); // sic
are('text', 'no name mobile phone card');
// Whole names that say something else, or nothing.
are('text', 'carNum taxpayerNum serviceNum versionNum groupCode');
// A pump gets it back as it came.
are(undefined, 'gunNo');
are(
  'number',
  'mustUpdate fileUploadRoad needReceipt sourceModel payChannel queuePosition reportResult operation online',
);
are('number', 'dispatch plat jump renzheng licence qua');

function kindOf(name: string) {
  // Names are few, and come thousands of times.
  if (!known.has(name)) {
    const [word] = /[A-Z]*[a-z]*$/.exec(name)!;
    known.set(name, /^is[A-Z]/.test(name) ? 'number' : known.get(word.toLowerCase()));
  }
  return known.get(name);
}

const isNumber = (text: string) => /^-?(0|[1-9]\d{0,8})(\.\d+)?$/.test(text);

/** With zeros at its end a text is how the platform wants an amount shown. */
const readsTheSame = (text: string) => String(Number(text)) === text;

/** Codes of states and kinds; those of regions and goods are longer. */
const isShortCode = (name: string, text: string) => name === 'code' && text.length < 5;

/**
 * Many services send numbers as texts, and some the number of a card or a waybill as a number. Each field of a reply becomes
 * what its name says, as screens compare, add and cut it. Ids stay as they came, for they go out again.
 */
export function kindsByName(value: unknown, holder = '') {
  if (Array.isArray(value)) for (const one of value) kindsByName(one);
  else if (value && typeof value === 'object') {
    const fields = value as Record<string, unknown>;
    for (const name in fields) {
      const field = fields[name];
      if (typeof field === 'object') kindsByName(field, name);
      else if (typeof field === 'number' && kindOf(name) === 'text') fields[name] = String(field);
      else if (typeof field === 'string' && isNumber(field)) {
        // A state may come as a record: {value: 2, name: "选择路线"}.
        const kind = kindOf(name === 'value' ? holder : name);
        const isMeant = kind === 'number' || isShortCode(name, field);
        if (kind === 'place' || (isMeant && readsTheSame(field))) fields[name] = Number(field);
      }
    }
  }
}
