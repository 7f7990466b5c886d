/*
 * Drives the search bar inside a small screen that records each search and holds back its answer
 * until the test releases it. Fake timers then step through the typing pause exactly.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { noStoreAndPlaceSuggestions } from '@/store/location/suggestions';
import { startTestApp } from '@/testing/testApp';
import { QELSearchBar } from './QELSearchBar';

/**
 * The test empties this with splice(0) after checking it, so each step sees only its own searches.
 */
const searches: string[] = [];
/**
 * Each search replaces this, so calling it answers the latest one.
 */
let answer = () => {};

/** A screen whose search answers when the test says so. */
const Screen = () => {
  const [text, setText] = useState('');
  const [notFound, setNotFound] = useState('');
  const search = (typed: string) => {
    searches.push(typed);
    return new Promise<void>((done) => {
      answer = () => {
        setNotFound(typed && `No ${typed}`);
        done();
      };
    });
  };
  return (
    <>
      <QELSearchBar
        inputText={text}
        onChangeText={setText}
        onSearch={search}
        result={{ ...noStoreAndPlaceSuggestions, notFound }}
      />
      <Text onPress={() => setText('Larkfield Mill')}>choose</Text>
    </>
  );
};

test('searches only for typed text, after a pause, and never shows an old answer for a new text', async () => {
  const { show } = startTestApp();
  await show(<Screen />);
  jest.useFakeTimers();
  const field = () => screen.getByLabelText('Street, City, State, Zip');
  const type = (text: string) => fireEvent.changeText(field(), text);
  const pass = (time: number) => act(() => jest.advanceTimersByTime(time));

  await type('Atl');
  await pass(200);
  await type('Atlantis ');
  // The second text restarts the pause, so 299 ms after it nothing has run; one more millisecond
  // starts the search, with the trailing space trimmed.
  await pass(299);
  expect(searches).toEqual([]);
  await pass(1);
  expect(searches.splice(0)).toEqual(['Atlantis']);
  await act(async () => answer());
  expect(screen.getByText('No Atlantis')).toBeTruthy();

  await type('Atlanta');
  expect(screen.queryByText('No Atlantis')).toBeNull();
  // Return searches at once and cancels the waiting timer, so the 300 ms that follow add no second
  // search.
  await fireEvent(field(), 'submitEditing');
  await pass(300);
  expect(searches.splice(0)).toEqual(['Atlanta']);

  await type('Lark');
  // Text set by the screen no longer equals the typed text, which drops the pending search.
  await fireEvent.press(screen.getByText('choose'));
  await pass(300);
  expect(searches).toEqual([]);

  // Clearing searches for the empty text without any pause.
  await fireEvent.press(screen.getByRole('button', { name: 'clear' }));
  expect(searches).toEqual(['']);
  expect(field().props.value).toBe('');
});
