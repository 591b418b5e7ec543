/**
 * Ten digits, of which the first is 6 to 9. A number that only repeats one digit or one pair of digits is made up, and
 * doesn't match.
 */
export const mobileNumber = /^([6-9][0-9])(?!\1+$)\d{8}$/;

export const pincode = /^\d{6}$/;

/**
 * An e-mail address. On both sides of the "@" there are words with single dots or hyphens between them, and the last
 * word has two or three characters.
 */
export const emailAddress = /^\w+([.-]\w+)*@\w+([.-]\w+)*\.\w{2,3}$/;

/** Like `emailAddress`, but the last word may be longer, as in "info" or "hospital". */
export const longEmailAddress = /^\w+([.-]\w+)*@\w+([.-]\w+)*\.\w{2,}$/;
