// These tables calculate Verhoeff's check digit. `product` multiplies in the dihedral group D5, and `permutation` has
// one row for each place of a digit.
const product = [
  '0123456789',
  '1234067895',
  '2340178956',
  '3401289567',
  '4012395678',
  '5987604321',
  '6598710432',
  '7659821043',
  '8765932104',
  '9876543210',
];
const permutation = [
  '0123456789',
  '1576283094',
  '5803796142',
  '8916043527',
  '9453126870',
  '4286573901',
  '2793806415',
  '7046913258',
];

/**
 * Whether a value can be an Aadhaar number. A longer text is an enciphered number and passes. An empty field passes
 * too, so that it shows no error before anything is typed.
 */
export const validateAadhar = (value: string | number): boolean => {
  const text = String(value);
  if (text.length > 12) {
    return true;
  }
  if (/[^0-9]/.test(text)) {
    return false;
  }
  const check = [...text]
    .reverse()
    .reduce(
      (sum, digit, place) =>
        Number(product[sum]?.[Number(permutation[place % 8]?.[Number(digit)])]),
      0,
    );
  return check === 0;
};
