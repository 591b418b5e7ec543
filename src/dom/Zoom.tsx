import { type ReactElement, type ReactNode, useLayoutEffect, useRef } from 'react';

interface Props {
  children: ReactNode;
  /**
   * The width of the content divided by its height. With it, the whole content first fits into the frame. Without it,
   * the content is as wide as the frame.
   */
  ratio?: number | undefined;
}

/**
 * Lets the person scroll and enlarge the content. A tap enlarges it or makes it small again, and two fingers enlarge it
 * to any size.
 */
export function Zoom({ children, ratio }: Props): ReactElement {
  const frame = useRef<HTMLDivElement>(null);
  const content = useRef<HTMLDivElement>(null);
  const picture = useRef<HTMLDivElement>(null);
  useLayoutEffect(
    () =>
      frame.current && content.current && picture.current
        ? enlargeable(frame.current, content.current, picture.current, ratio)
        : undefined,
    [ratio],
  );
  return (
    <div
      ref={frame}
      style={{
        display: 'flex',
        inset: 0,
        overflow: 'auto',
        position: 'absolute',
        touchAction: 'pan-x pan-y',
      }}
    >
      <div ref={content} style={{ flexShrink: 0, margin: 'auto' }}>
        <div ref={picture} style={{ transformOrigin: '0 0' }}>
          {children}
        </div>
      </div>
    </div>
  );
}

/** How many times larger the content becomes: `TAP` after a tap, and at most `MOST` with two fingers. */
const TAP = 3;
const MOST = 5;

const touches = ['touchstart', 'touchmove', 'touchend', 'touchcancel'] as const;

interface Point {
  x: number;
  y: number;
}

/**
 * Makes the content react to taps and fingers, and gives a function that ends this. While two fingers move, the picture
 * is only stretched, because this is fast on every phone. When the fingers are gone, the content gets its new size, and
 * the browser can scroll it.
 */
function enlargeable(
  frame: HTMLElement,
  content: HTMLElement,
  picture: HTMLElement,
  ratio = Number.POSITIVE_INFINITY,
): () => void {
  let scale = 1;
  /**
   * `finger` is the place of the finger, or the middle between two fingers. `held` is the point of the content below
   * it, as shares of the content's width and height.
   */
  let finger: Point = { x: 0, y: 0 };
  let held: Point = finger;
  /**
   * `apart` is the first distance between two fingers. `growth` is how many times they have enlarged the content since
   * then.
   */
  let apart = 0;
  let growth = 1;

  /** The distance from the finger to the held point, if the content were enlarged so many times. */
  const strayed = (times: number): Point => {
    const { left, top } = frame.getBoundingClientRect();
    return {
      x:
        left +
        content.offsetLeft -
        frame.scrollLeft +
        held.x * content.offsetWidth * times -
        finger.x,
      y:
        top +
        content.offsetTop -
        frame.scrollTop +
        held.y * content.offsetHeight * times -
        finger.y,
    };
  };
  const hold = (x: number, y: number): void => {
    finger = { x, y };
    held = { x: 0, y: 0 };
    const corner = strayed(1);
    held = { x: -corner.x / content.offsetWidth, y: -corner.y / content.offsetHeight };
  };
  const lay = (): void => {
    const share = Math.min(1, (frame.offsetHeight * ratio) / frame.offsetWidth);
    content.style.width = `${100 * share * scale}%`;
    content.style.cursor = scale > 1 ? 'zoom-out' : 'zoom-in';
  };
  const enlarge = (times: number): void => {
    scale = times;
    lay();
    const { x, y } = strayed(1);
    frame.scrollBy(x, y);
  };

  const tap = ({ clientX, clientY }: MouseEvent): void => {
    hold(clientX, clientY);
    enlarge(scale > 1 ? 1 : TAP);
  };
  const letGo = (): void => {
    if (apart > 0) {
      apart = 0;
      picture.style.transform = '';
      picture.style.willChange = '';
      enlarge(scale * growth);
    }
  };
  const pinch = (event: TouchEvent): void => {
    const [one, two] = event.touches;
    if (event.type !== 'touchmove') {
      letGo();
    }
    if (!(one && two)) {
      return;
    }
    if (event.cancelable) {
      // Without this, the browser would scroll at the same time.
      event.preventDefault();
    }
    const x = (one.clientX + two.clientX) / 2;
    const y = (one.clientY + two.clientY) / 2;
    const distance = Math.hypot(one.clientX - two.clientX, one.clientY - two.clientY);
    if (apart === 0) {
      hold(x, y);
      apart = distance;
      picture.style.willChange = 'transform';
    }
    finger = { x, y };
    growth = Math.min(MOST, Math.max(1, (scale * distance) / apart)) / scale;
    const way = strayed(growth);
    picture.style.transform = `translate(${-way.x}px, ${-way.y}px) scale(${growth})`;
  };

  const size = new ResizeObserver(lay);
  size.observe(frame);
  lay();
  frame.addEventListener('click', tap);
  for (const change of touches) {
    frame.addEventListener(change, pinch, { passive: false });
  }
  return () => {
    size.disconnect();
    frame.removeEventListener('click', tap);
    for (const change of touches) {
      frame.removeEventListener(change, pinch);
    }
  };
}
