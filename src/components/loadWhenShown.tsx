import { type ComponentType, type ReactElement, useLayoutEffect, useState } from 'react';
import { showAlert } from '@/services/alerts';
import { offlineMessage } from '@/services/failures';
import { wordsFor } from '@/services/mistakes';

/** The code of a component. It is loaded only once. */
interface Code<Props> {
  load: () => Promise<ComponentType<Props>>;
  loading?: Promise<ComponentType<Props>>;
  loaded?: ComponentType<Props>;
}

/**
 * Loads the code of a component. A browser may have no connection at that time. An alert then tells the person, and the
 * code is asked for again when they close the alert. The rest of the screen stays.
 */
const patiently = <Loaded,>(load: () => Promise<Loaded>): Promise<Loaded> =>
  load().catch(async (error: unknown) => {
    await showAlert('ERROR', wordsFor(error, `Oops!, ${offlineMessage}`));
    return patiently(load);
  });

function Later<Props extends object>({
  code,
  props,
  waiting,
}: {
  code: Code<Props>;
  props: Props;
  waiting: ReactElement | null;
}): ReactElement | null {
  const [Shown, setShown] = useState(() => code.loaded);
  useLayoutEffect(() => {
    if (!code.loaded) {
      code.loading ??= patiently(code.load);
      void code.loading.then((loaded) => {
        code.loaded = loaded;
        setShown(() => loaded);
      });
    }
  }, [code]);
  return Shown ? <Shown {...props} /> : waiting;
}

/**
 * Makes a component whose code is loaded when it is first shown. React's own `lazy` would leave its place empty for 300
 * ms, even if the code is there at once. `waiting` is shown until the code is loaded.
 */
export function loadWhenShown<Props extends object>(
  load: Code<Props>['load'],
  waiting: ReactElement | null = null,
): (props: Props) => ReactElement {
  const code: Code<Props> = { load };
  return (props) => <Later code={code} props={props} waiting={waiting} />;
}
