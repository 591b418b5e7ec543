import { type AudioPlayer, createAudioPlayer } from 'expo-audio';

/** 1: something was read or begins; 2: an answer has come. */
export type Beep = 1 | 2;

const sounds = {
  1: require('../Assets/Sounds/beep.wav'),
  2: require('../Assets/Sounds/doubleBeep.wav'),
} as const;

const players: { [Kind in Beep]?: AudioPlayer } = {};

/** A short sound. A phone that can't make it stays silent: nothing depends on it. */
export async function beep(kind: Beep): Promise<void> {
  try {
    players[kind] ??= createAudioPlayer(sounds[kind]);
    await players[kind].seekTo(0);
    players[kind].play();
  } catch {
    // Another app may hold the speaker.
  }
}
