import {
  createContext,
  type ReactElement,
  type ReactNode,
  type RefObject,
  useCallback,
  useContext,
  useEffect,
  useRef,
  useState,
} from 'react';
import { Keyboard, ScrollView, type ScrollViewProps, StyleSheet, View } from 'react-native';
import { space } from '@/settings/theme';

interface Wish {
  /** Moves the page even while the keyboard is open, because the person has pressed a button and is not typing. */
  evenTyping?: boolean;
}

type Step = RefObject<View | null>;

const stay = (): void => undefined;
const Reveal = createContext<(step: Step, wish?: Wish) => unknown>(stay);

interface Props extends ScrollViewProps {
  ref?: RefObject<ScrollView | null>;
  /** The page opens at its top, even if there is a `NextStep` further down. */
  opensAtTop?: boolean;
}

/** How far something is below the top of the window, and how tall it is. */
const placeOf = (view: Pick<View, 'measureInWindow'>): Promise<[top: number, height: number]> =>
  new Promise((done) => view.measureInWindow((_x, top, _width, height) => done([top, height])));

/**
 * Calls `act` when somebody scrolls or types in a browser, where this needs no touch. React Native's types don't know
 * all of these events.
 */
const browserEvents = (act: () => void): object => ({
  onKeyDown: act,
  onMouseDown: act,
  onWheel: act,
});

/**
 * A page for forms that grow. It moves by itself to each `NextStep` that appears on it, and keeps that step in view
 * until the person scrolls or types. Otherwise the step could leave the view again: a sheet may get its last height
 * later, and a browser moves the page to the element that gets the focus back.
 */
export function ScrollPage({
  ref,
  children,
  opensAtTop = false,
  onLayout,
  ...rest
}: Props): ReactElement {
  const [isOpen, setOpen] = useState(!opensAtTop);
  useEffect(() => setOpen(true), []);
  const own = useRef<ScrollView>(null);
  const page = ref ?? own;
  const head = useRef<View>(null);
  const kept = useRef<Step>(undefined);
  const reveal = useCallback(
    async (step: Step, { evenTyping = false }: Wish = {}): Promise<void> => {
      const frame = page.current?.getNativeScrollRef();
      const isTyping = Keyboard.isVisible();
      kept.current = isTyping ? undefined : step;
      if ((isTyping && !evenTyping) || !frame || !head.current || !step.current) {
        return;
      }
      const [[top, room], [origin], [begin, height]] = await Promise.all([
        placeOf(frame),
        placeOf(head.current),
        placeOf(step.current),
      ]);
      const way = wayTo(begin - top, height, room);
      if (way !== 0) {
        page.current?.scrollTo({ animated: false, y: top - origin + way });
      }
    },
    [page],
  );
  const revealAgain = (): void => {
    if (kept.current) {
      void reveal(kept.current);
    }
  };
  const leave = (): void => {
    kept.current = undefined;
  };
  return (
    <Reveal value={isOpen ? reveal : stay}>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        {...rest}
        {...browserEvents(leave)}
        onFocus={revealAgain}
        onLayout={(event) => {
          onLayout?.(event);
          revealAgain();
        }}
        onTouchStart={leave}
        ref={page}
      >
        {/*
          The place of this view shows how far the page has moved. Scroll events come too late for this, and none comes
          when something above has grown.
        */}
        <View ref={head} style={styles.head} />
        {children}
      </ScrollView>
    </Reveal>
  );
}

/**
 * How far a page has to move to show something on it. If the thing is taller than the page, the page shows its start.
 */
export function wayTo(start: number, height: number, room: number): number {
  const toStart = start - space.medium;
  const toEnd = start + height + space.medium - room;
  return toStart < 0 ? toStart : Math.max(0, Math.min(toStart, toEnd));
}

/**
 * Something that the person has to do next. The page moves to it once, when it appears. With a new `key`, the page
 * moves to it again.
 */
export function NextStep({ children }: { children: ReactNode }): ReactElement {
  const page = useContext(Reveal);
  // Only the first `page` counts. Otherwise a page that opens at its top would move to a step that was there from the
  // start.
  const [reveal] = useState(() => page);
  const step = useRef<View>(null);
  const isRevealed = useRef(false);
  return (
    <View
      onLayout={() => {
        if (step.current && !isRevealed.current) {
          isRevealed.current = true;
          reveal(step);
        }
      }}
      ref={step}
      style={styles.step}
    >
      {children}
    </View>
  );
}

const shownBefore = new WeakSet<object>();

interface ComplaintProps {
  /**
   * The problem that a press on a button or a complete text has brought up, or undefined if there is none. Each press and
   * each text needs a new object.
   */
  about: object | undefined;
  children: ReactNode;
}

/** The message that says what is wrong, or the field that is wrong. The page moves to it once for each `about`. */
export function Complaint({ about, children }: ComplaintProps): ReactElement {
  const reveal = useContext(Reveal);
  const view = useRef<View>(null);
  const isLaidOut = useRef(false);
  const show = (): void => {
    if (about && view.current && isLaidOut.current && !shownBefore.has(about)) {
      shownBefore.add(about);
      reveal(view, { evenTyping: true });
    }
  };
  useEffect(show);
  return (
    <View
      onLayout={() => {
        isLaidOut.current = true;
        show();
      }}
      ref={view}
      style={styles.step}
    >
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  head: { position: 'absolute', top: 0 },
  step: { gap: space.medium },
});
