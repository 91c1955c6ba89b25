/*
 * Connects a web view to a few controls. Typing changes only the address, "Go" hands it to the web
 * view, and the other buttons call the view's methods or change one of its props. Events come back
 * through callbacks, each of which adds a line to the log at the bottom.
 */
import { useRef, useState } from 'react';
import { TextButton, type TextButtonProps } from '../buttons/TextButton';
import { TextField } from '../fields/TextField';
import { ScrollView, View } from '../primitives';
import { AppText } from '../text/AppText';
import { TailwindContainer } from '../theme/TailwindContainer';
import { WebViewAndroid } from '../webView/WebViewAndroid';

/** For trying out `WebViewAndroid`: an address bar, buttons for its methods and a log of its events. */
export function WebViewDemo() {
  // Gives the buttons access to the instance's methods. The calls use `?.` because the ref is null
  // until the view is mounted. "Sign out" needs no ref, since `clearCache` is a static method.
  const page = useRef<WebViewAndroid>(null);
  // What is being typed, kept apart from `url` so that the page doesn't change with each
  // keystroke.
  const [address, setAddress] = useState('');
  // Undefined until the first "Go". Pressing "Go" with an unchanged address sets the same value,
  // which React ignores. "Reload" is the way to load a page again.
  const [url, setUrl] = useState<string>();
  // Passed on as `overrideUrlLoading`, and shown by the active state of its button.
  const [isStopping, setIsStopping] = useState(false);
  // Newest first. The log uses `reports.length - index` as key: with three reports the keys are 3,
  // 2, 1, and a fourth gets 4 while the others keep theirs. The index alone would give every line
  // a new key each time.
  const [reports, setReports] = useState<string[]>([]);
  // Builds on the earlier list that React passes in, so several events before the next render are
  // all kept.
  const report = (text: string) => setReports((earlier) => [text, ...earlier]);

  return (
    <TailwindContainer>
      <View className="flex-1 p-4 gap-2">
        <TextField accessibilityLabel="Address" value={address} onChangeText={setAddress} />
        <View className="flex-row-natural flex-wrap gap-2">
          <Button title="Go" onPress={() => setUrl(address)} />
          <Button title="Back" onPress={() => page.current?.goBack()} />
          <Button title="Reload" onPress={() => page.current?.reload()} />
          <Button
            title="Greet"
            onPress={() => page.current?.dispatch('greet', { text: 'Hello "page"' })}
          />
          <Button title="Sign out" onPress={() => WebViewAndroid.clearCache()} />
          <Button
            title="Stop links"
            active={isStopping}
            onPress={() => setIsStopping(!isStopping)}
          />
        </View>
        <WebViewAndroid
          ref={page}
          url={url}
          token="gallerytoken"
          injectedHeaders={{ 'KV-Mobile-Version': '1.0.0' }}
          overrideUrlLoading={isStopping}
          startInLoadingState
          renderError={(_domain, _code, description) => (
            <AppText variant="body-copy">{description}</AppText>
          )}
          accessibilityLabel="Page"
          onNavigationStateChange={(state) =>
            report(`${state.loading ? 'begins' : 'shows'} ${state.url}`)
          }
          onMessage={({ data }) => report(`says ${JSON.stringify(data)}`)}
        />
        <ScrollView className="flex-1">
          {reports.map((text, index) => (
            <AppText key={reports.length - index} variant="body-xs">
              {text}
            </AppText>
          ))}
        </ScrollView>
      </View>
    </TailwindContainer>
  );
}

/**
 * The scale comes before the spread, so a button can still be given another one.
 */
const Button = (props: TextButtonProps) => <TextButton scale="sm" {...props} />;
