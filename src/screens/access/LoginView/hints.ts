/*
 * Turns the next thing to do into a short instruction. Each entry holds the same instruction in
 * three languages, and `hintFor` lets `inLanguage` pick one of them. When nothing is left to do,
 * the result is an empty string.
 */
import type { Language } from '../../../settings/AppString';
import { inLanguage } from '../../../settings/inLanguage';
import type { Todo } from './rules';

/**
 * Both captchas share these texts. The order is English, Hindi, Marathi, as in each entry below; a
 * swapped pair would still compile.
 */
const letters = [
  'Type the 6 letters of the picture',
  'चित्र के 6 अक्षर लिखें',
  'चित्रातील 6 अक्षरे लिहा',
] as const;

/**
 * The `Record` type makes the compiler demand an entry for each key, and the tuple demands three
 * texts.
 */
const hints: Readonly<Record<Todo, readonly [string, string, string]>> = {
  picture: ['Get a new picture', 'नया चित्र मंगाएं', 'नवीन चित्र मागवा'],
  captcha: letters,
  mobile: ['Type your mobile number', 'अपना मोबाइल नंबर लिखें', 'तुमचा मोबाईल क्रमांक लिहा'],
  id: [
    'Type your mobile number or user ID',
    'अपना मोबाइल नंबर या यूजर आईडी लिखें',
    'तुमचा मोबाईल क्रमांक किंवा यूजर आयडी लिहा',
  ],
  verify: ['Press “Verify”', '“सत्यापित करें” दबाएं', '“पडताळणी करा” दाबा'],
  mode: ['Choose the auth mode', 'प्रमाणीकरण मोड चुनें', 'प्रमाणीकरण मोड निवडा'],
  password: ['Type your password', 'अपना पासवर्ड लिखें', 'तुमचा पासवर्ड लिहा'],
  code: ['Type the 6 digits of the OTP', 'ओटीपी के 6 अंक लिखें', 'ओटीपीचे 6 अंक लिहा'],
  capture: ['Wait for the capture', 'कैप्चर पूरा होने दें', 'कॅप्चर पूर्ण होऊ द्या'],
  retry: [
    'To capture once more, choose the auth mode again',
    'फिर से कैप्चर के लिए मोड दोबारा चुनें',
    'पुन्हा कॅप्चर करण्यासाठी मोड पुन्हा निवडा',
  ],
  loginCaptcha: letters,
};

/** Says what to do next. */
export const hintFor = (next: Todo | undefined, language: Language | ''): string =>
  next ? inLanguage(language, hints[next]) : '';
