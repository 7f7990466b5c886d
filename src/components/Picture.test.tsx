/*
 * Renders the same component with three addresses in turn and compares the output with that of the
 * first.
 */
import { screen } from '@testing-library/react-native';
import { startTestApp } from '@/testing/testApp';
import { Picture } from './Picture';

test('a picture stays as it is if only the signature in its address changes', async () => {
  // The signatures contain a slash, so the dish's background colour would change with them if it
  // were picked from the whole address instead of the part before the `?`.
  const picture = (address: string) => <Picture uri={`https://pictures.example/${address}`} isDish style={{}} />;
  const { rerender } = await startTestApp().show(picture('chips.png?signature=a/1'));
  const shown = screen.toJSON();
  await rerender(picture('chips.png?signature=b/23'));
  expect(screen.toJSON()).toEqual(shown);
  await rerender(picture('tea.png?signature=b/23'));
  // A different file name must change the output, which also proves that the comparison above can
  // fail.
  expect(screen.toJSON()).not.toEqual(shown);
});
