import { store } from '@/Store/store';
import { constants } from '@/settings/constants';
import type { Identifier, Maybe } from '@/settings/records';
import { aesUtil, kwyxEncrypt } from './ciphers';
import { type Call, type CallOptions, read } from './http';

const login = (): string => store.getState().validateResponse.transactionid ?? '';

/** Enciphers the whole request into one text, as the services for senior citizens expect it. */
export const sealed =
  <Request, Reply>(call: Call<string, Reply>): Call<Request, Reply> =>
  async (request) =>
    call(await kwyxEncrypt.encrypt(constants.jumble2, JSON.stringify(request)));

/** Enciphers each value of a request by itself, as one of the services for senior citizens expects it. */
export const sealedFields =
  <Names extends string, Reply>(
    call: Call<Record<Names, string>, Reply>,
  ): Call<Record<Names, Maybe<Identifier>>, Reply> =>
  async (fields) => {
    const passPhrase = login();
    const texts = Object.entries<Maybe<Identifier>>(fields).map(async ([name, value]) => [
      name,
      await aesUtil.encrypt(passPhrase, String(value ?? '')),
    ]);
    return call(Object.fromEntries(await Promise.all(texts)));
  };

const opening = (passPhrase: () => string) => ({
  open: async (text: unknown): Promise<unknown> =>
    JSON.parse(await kwyxEncrypt.decrypt(passPhrase(), String(text))),
});

export const opened = opening(() => constants.jumble2);
export const openedByLogin = opening(login);

/**
 * Deciphers a list. If a server has nothing to list, it may send an empty body, `null` or `[]` without enciphering it.
 * It may also encipher a sentence in place of the list, with or without the quotes of JSON.
 */
export const openedList: CallOptions = {
  open: async (body) =>
    String(body ?? '') === ''
      ? []
      : read(await kwyxEncrypt.decrypt(constants.jumble2, String(body))),
};
