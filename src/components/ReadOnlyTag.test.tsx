/*
 * Checks when a read-only value turns into a button, and what a press on it hands to `showFile`.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { show } from '../../test/show';
import { AttachmentTag, CustomFileTag, CustomTextTag, RadioButtonTag } from './ReadOnlyTag';

/**
 * Shared by all cases, so the tests below look only at its last call.
 */
const showFile = jest.fn();
const file = (type: string) => ({ attachmentcontent: `data:${type};base64,AAAA` });

// Zero is a real value and must show as "0", while an empty text gives way to the placeholder. The
// last case has a file name but no content, so there is nothing to open.
test.each([
  [<CustomTextTag key="" text={undefined} title="Remarks" />, '-'],
  [<CustomTextTag key="" text="" title="Remarks" />, '-'],
  [<CustomTextTag key="" text={0} title="Quantity" />, '0'],
  [<RadioButtonTag key="" label="Type" selectedItem="P1" />, 'P1'],
  [<CustomFileTag fileName="" key="" showFile={showFile} title="Letter" />, '-'],
  [<AttachmentTag fileName={null} key="" showFile={showFile} title="Letter" />, 'Upload File'],
  [<CustomFileTag fileName="a.pdf" key="" showFile={showFile} title="No content" />, 'a.pdf'],
])('%#: a value without a file is a plain text, not a button', (tag, text) => {
  show(tag);
  screen.getByText(text);
  expect(screen.queryByRole('button')).toBeNull();
});

// Everything but a PDF counts as a picture here, even a CSV file.
test.each([
  ['application/pdf', false],
  ['image/png', true],
  ['text/csv', true],
])('a file of type %s counts as a picture: %s', (type, isImage) => {
  show(<CustomFileTag attachment={file(type)} fileName="a" showFile={showFile} title="Letter" />);
  fireEvent.press(screen.getByRole('button'));
  expect(showFile).toHaveBeenLastCalledWith(file(type).attachmentcontent, isImage);
});
