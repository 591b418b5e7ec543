import { space, weight } from '@/settings/theme';
import { askInDialog, element } from './webDialog';

/** Shows a dialog of the app's own, because react-native-web's alert does nothing. */
export const openDialog = (
  title: string,
  message: string,
  buttons: readonly string[],
): Promise<number> => {
  const heading = element('h2', title, 'title', {
    fontWeight: weight.strong,
    marginBottom: `${space.small}px`,
  });
  const words = element('p', message, 'body', {
    overflowWrap: 'anywhere',
    whiteSpace: 'pre-line',
  });
  const titled = title.trim() !== '';
  return askInDialog({
    label: titled ? title : message,
    content: titled ? [heading, words] : [words],
    buttons,
  });
};
