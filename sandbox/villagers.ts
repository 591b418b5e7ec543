/*
 * Keeps register entries as a compact table and turns them into Person objects on request. A row
 * names only its village; villagers() looks up the pincode for it, so two people of one village
 * cannot end up with different pincodes. The values of a row are told apart by their position
 * alone, in the order that Row sets.
 */
import type { Person } from './people';

/**
 * The keys are also the type of a row's village, so a row with a misspelt or unlisted village does
 * not compile. To use a new village, add it here first. A pincode does not identify a village:
 * Bavdhan, Gangapuri and Pasarni share 412803.
 */
const pincodes = {
  Pimpode: '415525',
  Bavdhan: '412803',
  Bhuinj: '415530',
  Dhebewadi: '415112',
  Gangapuri: '412803',
  Godoli: '415001',
  Koynanagar: '415207',
  Nandgad: '591120',
  Pasarni: '412803',
  Rahimatpur: '415511',
  Wathar: '415524',
};

/**
 * Most columns are plain strings, so the compiler does not notice if two of them, such as name and
 * mobile, change places. Dates have the day first: 21-07-2009 is 21 July. A mobile number may
 * occur twice, as 9000000001 does for Aarav and Gauri Jadhav, so it cannot serve as a key. Some
 * names, such as Ganpat Bhosale and Radha Kadam, are also keys of seniorStories in seniors.ts;
 * change the spelling in both places, or the story is no longer found by the register's name.
 */
type Row = readonly [
  aadhaar: string,
  name: string,
  gender: Person['gender'],
  born: string,
  mobile: string,
  house: string,
  village: keyof typeof pincodes,
];

/** The register's entries for those who never sign in: a line each. */
const rows: readonly Row[] = [
  ['100120000370', 'Aarav Jadhav', 'Male', '21-07-2009', '9000000001', '4', 'Pimpode'],
  ['162470028551', 'Gauri Jadhav', 'Female', '08-12-2015', '9000000001', '4', 'Pimpode'],
  ['100220000744', 'Lata Kamble', 'Female', '12-02-1975', '9000000021', '9', 'Pimpode'],
  ['100320001113', 'Imran Mulla', 'Male', '30-10-1990', '9000000022', '17', 'Bhuinj'],
  ['100420001482', 'Zubeda Inamdar', 'Female', '05-06-1948', '9000000023', '3', 'Godoli'],
  ['100520001854', 'Ganpat Bhosale', 'Male', '01-01-1944', '9000000024', '26', 'Bavdhan'],
  ['120470013006', 'Shankar Shelar', 'Male', '04-02-1958', '9000000101', '8', 'Bavdhan'],
  ['121470013377', 'Tara Shelar', 'Female', '19-09-1962', '9000000102', '8', 'Bavdhan'],
  ['122470013745', 'Vikas Shelar', 'Male', '11-12-1985', '9000000103', '8', 'Bavdhan'],
  ['123470014110', 'Nanda Shelar', 'Female', '27-05-1990', '9000000104', '8', 'Bavdhan'],
  ['124470014489', 'Sagar Shelar', 'Male', '08-08-1988', '9000000105', '8', 'Bavdhan'],
  ['125470014859', 'Rupali Shelar', 'Female', '16-03-1993', '9000000106', '8', 'Bavdhan'],
  ['126470015220', 'Manda Shelar', 'Female', '01-06-1965', '9000000107', '8', 'Bavdhan'],
  ['127470015591', 'Balu Shelar', 'Male', '22-10-1960', '9000000108', '8', 'Bavdhan'],
  ['128470015960', 'Kisan Shelar', 'Male', '13-01-1970', '9000000109', '8', 'Bavdhan'],
  ['129470016334', 'Anjali Shelar', 'Female', '05-11-2006', '9000000110', '8', 'Bavdhan'],
  ['130470016709', 'Omkar Shelar', 'Male', '29-04-2012', '9000000111', '8', 'Bavdhan'],
  ['131470017071', 'Dattatray Waghmare', 'Male', '07-07-1972', '9000000112', '21', 'Wathar'],
  ['132470017440', 'Sushila Waghmare', 'Female', '15-02-1976', '9000000113', '21', 'Wathar'],
  ['133470017814', 'Pooja Waghmare', 'Female', '20-12-1999', '9000000114', '21', 'Wathar'],
  ['134470018188', 'Sonabai Gavit', 'Female', '03-04-1968', '9000000115', '2', 'Dhebewadi'],
  ['135470018552', 'Basavaraj Hiremath', 'Male', '09-09-1979', '9000000116', '14', 'Nandgad'],
  ['136470018923', 'Shantala Hiremath', 'Female', '25-06-1983', '9000000117', '14', 'Nandgad'],
  ['137470019292', 'Kiran Hiremath', 'Male', '18-10-2007', '9000000118', '14', 'Nandgad'],
  ['138470019660', 'Yusuf Momin', 'Male', '12-05-1981', '9000000119', '103', 'Godoli'],
  ['139470020037', 'Rehana Momin', 'Female', '06-01-1986', '9000000120', '103', 'Godoli'],
  ['140470020409', 'Mahesh Nalawade', 'Male', '31-08-1989', '9000000121', '5', 'Rahimatpur'],
  ['141470020778', 'Kavita Nalawade', 'Female', '10-10-1992', '9000000122', '5', 'Rahimatpur'],
  ['142470021140', 'Prabhakar Joshi', 'Male', '24-11-1957', '9000000123', '40', 'Gangapuri'],
  ['143470021515', 'Laxman Koli', 'Male', '02-02-1974', '9000000124', '11', 'Koynanagar'],
  ['144470021889', 'Suresh Patil', 'Male', '17-01-1969', '9000000125', '1', 'Pimpode'],
  ['145470022259', 'Mangal Patil', 'Female', '09-03-1973', '9000000126', '1', 'Pimpode'],
  ['146470022629', 'Anand Patil', 'Male', '28-07-1982', '9000000127', '6', 'Pimpode'],
  ['147470022997', 'Bhimrao Patil', 'Male', '01-01-1955', '9000000128', '15', 'Rahimatpur'],
  ['148470023365', 'Vimal Patil', 'Female', '01-01-1959', '9000000129', '15', 'Rahimatpur'],
  ['149470023735', 'Chetan Patil', 'Male', '14-06-1994', '9000000130', '3', 'Wathar'],
  ['150470024103', 'Dilip Patil', 'Male', '23-04-1971', '9000000131', '18', 'Wathar'],
  ['151470024479', 'Eknath Patil', 'Male', '30-11-1966', '9000000132', '7', 'Bhuinj'],
  ['152470024843', 'Gautam Patil', 'Male', '05-05-1987', '9000000133', '22', 'Bhuinj'],
  ['153470025219', 'Hemant Patil', 'Male', '21-02-1978', '9000000134', '9', 'Pasarni'],
  ['154470025585', 'Jayashree Patil', 'Female', '12-12-1980', '9000000135', '9', 'Pasarni'],
  ['155470025957', 'Keshav Patil', 'Male', '08-03-1963', '9000000136', '33', 'Bavdhan'],
  ['156470026324', 'Madhav Patil', 'Male', '19-08-1990', '9000000137', '12', 'Dhebewadi'],
  ['157470026691', 'Nitin Patil', 'Male', '26-09-1984', '9000000138', '27', 'Koynanagar'],
  ['158470027063', 'Vithal Kadam', 'Male', '12-03-1961', '9000000139', '23', 'Pasarni'],
  ['159470027430', 'Radha Kadam', 'Female', '30-09-1967', '9000000140', '23', 'Pasarni'],
  ['160470027800', 'Rohan Kadam', 'Male', '04-07-1996', '9000000141', '23', 'Pasarni'],
  ['161470028176', 'Parvati Kadam', 'Female', '01-01-1940', '9000000142', '23', 'Pasarni'],
];

/**
 * Each call builds a new list with new objects, so a caller that changes a person alters neither
 * the table nor the result of another call. The order is that of the rows.
 */
export const villagers = (): Person[] =>
  rows.map(([aadhaar, name, gender, born, mobile, house, village]) => {
    // The lookup cannot miss, because the type of village admits only keys of pincodes. The row of
    // Aarav Jadhav, with Pimpode, gets 415525.
    return { aadhaar, name, gender, born, mobile, house, village, pincode: pincodes[village] };
  });
