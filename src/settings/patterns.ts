/** Ten digits as mobile numbers begin; one digit or pair over and over is nobody's number. */
export const mobileNumber = /^([6-9][0-9])(?!\1+$)\d{8}$/;

export const pincode = /^\d{6}$/;
