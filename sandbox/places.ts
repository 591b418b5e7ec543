/**
 * The places of the sandbox. A state has districts. A district has rural areas with villages, and towns with wards. No
 * two villages or wards have the same name, so that a person or a family can name theirs without the district.
 */
type Areas = Readonly<Record<string, readonly string[]>>;

const country: Readonly<
  Record<
    string,
    {
      code: string;
      /** The state takes no part in the scheme. */
      isOut?: true;
      districts: Record<string, { rural: Areas; urban: Areas }>;
    }
  >
> = {
  Assam: {
    code: '18',
    districts: {
      Jorhat: { rural: { Titabor: ['Borholla'] }, urban: { 'Jorhat Town': ['Tarajan'] } },
    },
  },
  Karnataka: {
    code: '29',
    districts: {
      Belagavi: {
        rural: { Khanapur: ['Nandgad', 'Londa'], Gokak: ['Konnur', 'Mamdapur'] },
        urban: { 'Belagavi City': ['Shahapur', 'Vadgaon'] },
      },
      Mysuru: { rural: { Hunsur: ['Gavadagere'] }, urban: { 'Mysuru City': ['Kuvempunagar'] } },
    },
  },
  Maharashtra: {
    code: '27',
    districts: {
      Pune: {
        rural: { Junnar: ['Otur', 'Narayangaon'], Bhor: ['Nasrapur'] },
        urban: { 'Pune City': ['Kasba Peth', 'Kothrud'] },
      },
      Sangli: { rural: { Tasgaon: ['Savlaj'] }, urban: { 'Sangli City': ['Vishrambag'] } },
      Satara: {
        rural: {
          Koregaon: ['Pimpode', 'Rahimatpur', 'Wathar'],
          Patan: ['Dhebewadi', 'Koynanagar'],
          Wai: ['Bavdhan', 'Bhuinj', 'Pasarni'],
          // Mahabaleshwar has no listed villages, and the town Panchgani no listed wards, as happens with real servers.
          Mahabaleshwar: [],
        },
        urban: {
          'Satara City': ['Godoli', 'Mangalwar Peth', 'Shahupuri'],
          'Wai Town': ['Gangapuri', 'Ravivar Peth'],
          Panchgani: [],
        },
      },
    },
  },
  Odisha: {
    code: '21',
    isOut: true,
    districts: { Puri: { rural: { Pipili: ['Danda'] }, urban: {} } },
  },
  'Uttar Pradesh': {
    code: '9',
    districts: {
      Varanasi: { rural: { Pindra: ['Phulpur'] }, urban: { 'Varanasi City': ['Bhelupur'] } },
    },
  },
};

interface Place {
  readonly code: string;
  readonly name: string;
  /** The list that holds this place. Below the states, the app asks for it by this name. */
  readonly list: string;
  readonly parent: string;
}

/** Makes the places below another one. Their codes are the code of the parent with two more digits. */
const below = (parent: string, list: string, names: readonly string[], from = 1): Place[] =>
  names.map((name, index) => {
    return { code: `${parent}${String(index + from).padStart(2, '0')}`, name, list, parent };
  });

function areas(district: string, kind: 'R' | 'U', tree: Areas): Place[] {
  const first = kind === 'R' ? 1 : 51;
  return below(district, `DT-${kind}`, Object.keys(tree), first).flatMap((area) => [
    area,
    ...below(area.code, `SD-${kind}`, tree[area.name] ?? []),
  ]);
}

const places: readonly Place[] = Object.entries(country).flatMap(
  ([name, { code, isOut, districts }]) => [
    { code, name, list: isOut ? 'state outside' : 'state', parent: '' },
    ...below(code, 'ST', Object.keys(districts)).flatMap((district) => {
      const { rural = {}, urban = {} } = districts[district.name] ?? {};
      return [district, ...areas(district.code, 'R', rural), ...areas(district.code, 'U', urban)];
    }),
  ],
);

export const placesIn = (parent: string, list: string): Place[] =>
  places.filter((place) => place.parent === parent && place.list === list);

export const placeBy = (code: string): Place | undefined =>
  places.find((place) => place.code === code);

export const stateBy = (name: string): Place | undefined =>
  places.find(({ parent, ...place }) => parent === '' && place.name === name);

/** The lists below each kind of place. Some of them are empty. */
const listsBelow: Readonly<Record<string, readonly string[]>> = {
  state: ['ST'],
  'state outside': ['ST'],
  ST: ['DT-R', 'DT-U'],
  'DT-R': ['SD-R'],
  'DT-U': ['SD-U'],
};

export const hasList = (parent: string, list: string): boolean =>
  listsBelow[placeBy(parent)?.list ?? '']?.includes(list) === true;

export const parentOf = (code: string): string | undefined => placeBy(code)?.parent;

export const states = placesIn('', 'state');

/** The agency that runs the scheme in each state. */
export const stateAgencies = states.map(({ code, name }) => ({
  entityId: `50${code}`,
  entityName: `State Health Agency, ${name}`,
  stateCode: code,
}));

/** Finds the area, the district and the state of a village or ward. */
export function whereabouts(name: string) {
  const found: Place[] = [];
  let next = places.find((place) => place.name === name && /^SD/.test(place.list));
  while (next) {
    const { parent } = next;
    found.push(next);
    next = places.find(({ code }) => code === parent);
  }
  const [village, area, district, state] = found;
  if (!(village && area && district && state)) {
    throw new Error(`places.ts knows no village or ward called ${name}`);
  }
  return { village, area, district, state };
}
