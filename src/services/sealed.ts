import { store } from '@/Store/store';
import { constants } from '@/settings/constants';
import type { Identifier, Maybe } from '@/settings/records';
import { aesUtil, kwyxEncrypt } from './ciphers';
import type { Call, CallOptions } from './http';

const login = (): string => store.getState().validateResponse.transactionid ?? '';

/** The services for senior citizens take a whole request as one enciphered text. */
export const sealed =
  <Request, Reply>(call: Call<string, Reply>): Call<Request, Reply> =>
  async (request) =>
    call(await kwyxEncrypt.encrypt(constants.jumble2, JSON.stringify(request)));

/** One takes a record of texts that are enciphered one by one. */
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

/** For lists: a server that has nothing to list may send an empty body, `null` or `[]` without the cipher. */
export const openedList: CallOptions = {
  open: async (body) => (String(body ?? '') === '' ? [] : opened.open(body)),
};
