import { border, colors, font, radius, space, themeColors, touch, weight } from '../settings/theme';

const px = (value: number): string => `${value}px`;

const element = <Tag extends keyof HTMLElementTagNameMap>(
  tag: Tag,
  textContent: string,
  style: Partial<CSSStyleDeclaration>,
): HTMLElementTagNameMap[Tag] => {
  const made = Object.assign(document.createElement(tag), { textContent });
  Object.assign(made.style, { fontFamily: 'inherit', margin: '0', ...style });
  return made;
};

/** react-native-web's alert does nothing. A modal dialog element lies above every sheet by itself. */
export const openDialog = (
  title: string,
  message: string,
  buttons: readonly string[],
): Promise<number> =>
  new Promise((resolve) => {
    const dialog = element('dialog', '', {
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
    dialog.setAttribute('aria-label', title.trim() || message);
    const style = document.createElement('style');
    style.textContent = `dialog::backdrop { background: ${colors.backdrop} }`;
    dialog.append(style);
    if (title.trim() !== '') {
      dialog.append(
        element('h2', title, {
          fontSize: px(font.title.fontSize),
          fontWeight: weight.strong,
          lineHeight: px(font.title.lineHeight),
          marginBottom: px(space.small),
        }),
      );
    }
    dialog.append(
      element('p', message, {
        fontSize: px(font.body.fontSize),
        lineHeight: px(font.body.lineHeight),
        overflowWrap: 'anywhere',
        whiteSpace: 'pre-line',
      }),
    );
    const close = (place: number): void => {
      dialog.close();
      dialog.remove();
      resolve(place);
    };
    for (const [place, text] of buttons.entries()) {
      const main = place === buttons.length - 1;
      const button = element('button', text, {
        background: main ? themeColors.color2 : colors.surface,
        border: `${px(border.strong)} solid ${themeColors.color2}`,
        borderRadius: px(radius.field),
        color: main ? colors.onDark : themeColors.color2,
        cursor: 'pointer',
        fontSize: px(font.body.fontSize),
        fontWeight: weight.strong,
        marginTop: px(place === 0 ? space.large : space.small),
        minHeight: px(touch),
        width: '100%',
      });
      button.addEventListener('click', () => close(place));
      dialog.append(button);
    }
    // Escape answers nothing: as on the phone, only a button does.
    dialog.addEventListener('cancel', (event) => event.preventDefault());
    document.body.append(dialog);
    dialog.showModal();
  });
