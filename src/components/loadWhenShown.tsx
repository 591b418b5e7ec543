import { type ComponentType, type ReactElement, useLayoutEffect, useState } from 'react';
import { showAlert } from '@/services/alerts';
import { offlineMessage } from '@/services/failures';

/** The code of a component. It is asked for once, and kept once it is there. */
interface Code<Props> {
  load: () => Promise<ComponentType<Props>>;
  loading?: Promise<ComponentType<Props>>;
  loaded?: ComponentType<Props>;
}

/** A browser may be without a connection when it needs the code: the place waits for it, and all around it stays. */
const patiently = <Loaded,>(load: () => Promise<Loaded>): Promise<Loaded> =>
  load().catch(async () => {
    await showAlert('ERROR', `Oops!, ${offlineMessage}`);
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
 * A component whose code is loaded when it is first shown. React's own `lazy` would leave its place empty for 300 ms, also
 * where the code is there at once.
 */
export function loadWhenShown<Props extends object>(
  load: Code<Props>['load'],
  waiting: ReactElement | null = null,
): (props: Props) => ReactElement {
  const code: Code<Props> = { load };
  return (props) => <Later code={code} props={props} waiting={waiting} />;
}
