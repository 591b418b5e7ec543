/** Ten digits as mobile numbers begin; one digit or pair over and over is a made-up number. */
export const mobileNumber = /^([6-9][0-9])(?!\1+$)\d{8}$/;

export const pincode = /^\d{6}$/;

/** Words joined by single dots or hyphens, on both sides of the "@"; the last one has two or three characters. */
export const emailAddress = /^\w+([.-]\w+)*@\w+([.-]\w+)*\.\w{2,3}$/;

/** The same, with a last word of any length: "info", "hospital". */
export const longEmailAddress = /^\w+([.-]\w+)*@\w+([.-]\w+)*\.\w{2,}$/;
