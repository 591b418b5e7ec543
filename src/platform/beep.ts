import { type AudioPlayer, createAudioPlayer } from 'expo-audio';

/**
 * The number of tones. One tone means that a code was read or that a capture begins, two mean that the web portal has
 * answered.
 */
export type Beep = 1 | 2;

const sounds = {
  1: require('../Assets/Sounds/beep.wav'),
  2: require('../Assets/Sounds/doubleBeep.wav'),
} as const;

const players: { [Kind in Beep]?: AudioPlayer } = {};

/** Plays a short sound. If the phone can't play it, there is no error, because nothing depends on the sound. */
export async function beep(kind: Beep): Promise<void> {
  try {
    players[kind] ??= createAudioPlayer(sounds[kind]);
    await players[kind].seekTo(0);
    players[kind].play();
  } catch {
    // Another app may be using the speaker.
  }
}
