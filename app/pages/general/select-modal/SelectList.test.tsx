import { fireEvent, render, screen } from '@testing-library/react-native';
import TranslateManager from '#/config/TranslateManager';
import { FuzzySearch } from './FuzzySearch';
import { SelectList } from './SelectList';

it('matches letters in order and ranks consecutive ones higher', () => {
  const scores = (pattern: string, texts: string[]) =>
    FuzzySearch.filter(pattern, texts).map(({ string, score }) => [string, score]);
  expect(scores('mex', ['Colombia', 'Mexico', 'Nuevo Mexico'])).toEqual([
    ['Mexico', 11],
    ['Nuevo Mexico', 11],
  ]);
  expect(scores('peru', ['Peru Central', 'PERU'])[0]).toEqual(['PERU', Number.MAX_SAFE_INTEGER]);
  expect(FuzzySearch.match('mx', 'Mexico', { pre: '<', post: '>' })).toEqual({
    rendered: '<M>e<x>ico',
    score: 2,
  });
  expect(FuzzySearch.test('xm', 'Mexico')).toBe(false);
});

it('filters the list while the user types, and returns the selected value', () => {
  TranslateManager.getInstance().setStore({
    getState: () => ({ language: { language: 'es', bundles: {} } }),
  });
  const onPress = jest.fn();
  const list = [
    { value: 'MX', text: 'México' },
    { value: 'PE', text: 'Perú' },
    { value: 'AU', text: 'Australia' },
    { value: 'US', text: 'Estados Unidos', otherNames: ['USA'] },
  ];
  render(<SelectList list={list} onPress={onPress} selected="MX" showSearch />);
  const search = screen.getByLabelText('NATIVE_SELECT_MODAL_SEARCH');
  fireEvent.changeText(search, 'perú');
  expect(search).toHaveDisplayValue('perú');
  expect(screen.queryByText('México')).toBeNull();
  fireEvent.press(screen.getByText('Perú'));
  expect(onPress).toHaveBeenCalledWith('PE');
  fireEvent.changeText(search, 'mexico ');
  screen.getByText('México');
  fireEvent.changeText(search, 'usa');
  const found = screen.getAllByText(/Australia|Estados/).map(({ props }) => props.children);
  expect(found).toEqual(['Estados Unidos', 'Australia']);
  fireEvent.changeText(search, 'zz');
  screen.getByText('NATIVE_SELECT_MODAL_NO_RESULTS');
});
