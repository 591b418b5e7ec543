import { border, colors, font, radius, space, themeColors, touch, weight } from '@/settings/theme';

const px = (value: number): string => `${value}px`;

export const element = <Tag extends keyof HTMLElementTagNameMap>(
  tag: Tag,
  textContent: string,
  kind: keyof typeof font,
  style: Partial<CSSStyleDeclaration> = {},
): HTMLElementTagNameMap[Tag] => {
  const made = Object.assign(document.createElement(tag), { textContent });
  const { fontSize, lineHeight } = font[kind];
  const words = { fontFamily: 'inherit', fontSize: px(fontSize), lineHeight: px(lineHeight) };
  Object.assign(made.style, { ...words, margin: '0', ...style });
  return made;
};

interface Question {
  /** Screen readers say this text when the dialog opens. */
  label: string;
  content: readonly HTMLElement[];
  buttons: readonly string[];
  /** Gives false if the button at this place can't be used yet. The dialog then stays open. */
  takes?: (place: number) => boolean;
}

/** Shows a dialog above everything else on the page, and gives the place of the pressed button. */
export const askInDialog = ({ label, content, buttons, takes = () => true }: Question) =>
  new Promise<number>((resolve) => {
    const dialog = element('dialog', '', 'body', {
      background: colors.surface,
      border: 'none',
      borderRadius: px(radius.card),
      boxSizing: 'border-box',
      color: colors.text,
      fontFamily: 'system-ui, sans-serif',
      margin: 'auto',
      padding: px(space.wide),
      textAlign: 'center',
      width: '312px',
    });
    dialog.setAttribute('role', 'alertdialog');
    dialog.setAttribute('aria-label', label);
    const backdrop = document.createElement('style');
    backdrop.textContent = `dialog::backdrop { background: ${colors.backdrop} }`;
    dialog.append(backdrop, ...content);
    const close = (place: number): void => {
      dialog.close();
      dialog.remove();
      resolve(place);
    };
    for (const [place, text] of buttons.entries()) {
      const main = place === buttons.length - 1;
      const button = element('button', text, 'body', {
        background: main ? themeColors.color2 : colors.surface,
        border: `${px(border.strong)} solid ${themeColors.color2}`,
        borderRadius: px(radius.field),
        color: main ? colors.onDark : themeColors.color2,
        cursor: 'pointer',
        fontWeight: weight.strong,
        marginTop: px(place === 0 ? space.large : space.small),
        minHeight: px(touch),
        width: '100%',
      });
      button.addEventListener('click', () => takes(place) && close(place));
      dialog.append(button);
    }
    // The Escape key must not close the dialog: as on the phone, only a button does.
    dialog.addEventListener('cancel', (event) => event.preventDefault());
    document.body.append(dialog);
    dialog.showModal();
  });
