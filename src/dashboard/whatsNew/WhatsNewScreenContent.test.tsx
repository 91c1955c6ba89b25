import { act, render, screen } from '@testing-library/react-native';
import { WebView } from '@/platform/webView';
import { LoadingSpinner } from '@/ui/loading/LoadingSpinner';
import { useBeamerFeed } from './useBeamerFeed';
import { WhatsNewScreenContent } from './WhatsNewScreenContent';

jest.mock('./useBeamerFeed');
jest.mock('@/platform/webView', () => ({ WebView: () => null }));

it('shows a spinner only while the page loads, also if Android has ended the page in the background', () => {
  const url = 'https://announcements.corkel-tools.test/feed';
  jest.mocked(useBeamerFeed).mockReturnValue({ beamerFeed: { url } } as never);
  render(<WhatsNewScreenContent onUpdateSearchActive={() => {}} />);
  const countSpinners = () => screen.UNSAFE_queryAllByType(LoadingSpinner).length;
  expect(countSpinners()).toBe(1);
  act(() => screen.UNSAFE_getByType(WebView).props.onLoad());
  expect(countSpinners()).toBe(0);
  act(() => screen.UNSAFE_getByType(WebView).props.onProcessGone());
  expect(countSpinners()).toBe(1);
});
