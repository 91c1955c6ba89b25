import { nanoid } from 'nanoid';
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useDebounce } from '@/core/useDebounce';
import { useTranslation } from '@/i18n/IntlProvider';
import { IconButton } from '@/ui/buttons/IconButton';
import { TextField, type TextFieldHandle } from '@/ui/fields/TextField';
import { QuarnelList } from '@/ui/lists/QuarnelList';
import { LoadingSpinner } from '@/ui/loading/LoadingSpinner';
import { View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import { useThemeMatcher } from '@/ui/theme/useTheme';
import { getDisplayedPost } from '../postStatus';
import { setPendingLocation, setPostLocation, setPostSubject } from '../store/actions';
import { usePostModalContext, usePostModalReader } from '../store/PostModalStore';
import { useCurrentLocation } from './places/useCurrentLocation';
import {
  type FullLocation,
  type SelectableLocation,
  useSelectableLocation,
} from './places/useSelectableLocation';

export type LocationPropsSelectorHandle = { focusOnLocationTextField: () => void };

type LocationPropsSelectorProps = {
  ref?: Ref<LocationPropsSelectorHandle>;
  autoFocus?: boolean;
  /** Called immediately, while the location's details are still loading. */
  onSelectLocation?: (place: SelectableLocation) => void;
  onFocusSearchField?: () => void;
  style?: StyleProp<ViewStyle>;
  contentContainerStyle?: StyleProp<ViewStyle>;
};

export function LocationPropsSelector({
  ref,
  autoFocus,
  onSelectLocation,
  onFocusSearchField,
  style,
  contentContainerStyle,
}: LocationPropsSelectorProps) {
  const { __ } = useTranslation();
  const tailwind = useTailwind();
  const { matchThemeColor } = useThemeMatcher();
  const field = useRef<TextFieldHandle>(null);
  const [text, setText] = useState('');
  const [isNearby, setIsNearby] = useState(false);
  const [sessionId] = useState(() => nanoid());
  const position = useCurrentLocation(isNearby ? 'once' : 'disabled');
  const { searchResult, fetchLocationDetails } = useSelectableLocation(
    position && { lat: position.latitude, lng: position.longitude },
    useDebounce(text, 200),
    { sessionId },
  );
  const changeLocation = useChangeLocation();
  useImperativeHandle(ref, () => ({ focusOnLocationTextField: () => field.current?.focus() }));

  return (
    <View className="h-80 flex-shrink" style={style}>
      <View className="flex-row-natural items-center gap-x-2 px-4 pb-2">
        <TextField
          ref={field}
          autoFocus={autoFocus}
          className="flex-1"
          accessibilityLabel={__('Search a location')}
          placeholder={__('Search a location')}
          autoCorrect={false}
          returnKeyType="search"
          clearButtonMode="when-not-empty"
          value={text}
          onChangeText={setText}
          onFocus={onFocusSearchField}
        />
        <IconButton
          icon="location"
          iconSize={24}
          buttonStyle="highlight"
          className="w-10 h-10"
          accessibilityLabel={__('Current location')}
          accessibilityState={{ selected: isNearby }}
          active={isNearby}
          onPress={() => setIsNearby(!isNearby)}
        />
      </View>
      <View className="flex-1 items-center justify-center">
        {searchResult.status === 'loading' && (
          <LoadingSpinner
            accessibilityLabel={__('Loading')}
            color={matchThemeColor('dark-text-200', 'light-text-200')}
            style={{ width: 32 }}
          />
        )}
        {searchResult.status === 'errored' && (
          <AppText variant="body-sm">{__('Location not available')}</AppText>
        )}
        {searchResult.status === 'loaded' &&
          (searchResult.locations.length > 0 ? (
            <QuarnelList
              data={searchResult.locations}
              keyExtractor={({ id }) => id}
              keyboardShouldPersistTaps="always"
              keyboardDismissMode="none"
              style={tailwind('self-stretch')}
              contentContainerStyle={[tailwind('px-2 pb-4'), contentContainerStyle]}
              renderItem={({ item }) => ({ title: item.name })}
              onPressItem={({ item }) => {
                onSelectLocation?.(item);
                void changeLocation(item.id, fetchLocationDetails(item));
              }}
            />
          ) : (
            <AppText variant="body-sm">{__('No results found')}</AppText>
          ))}
      </View>
    </View>
  );
}

/**
 * Returns a function that sets the post's location. If the user opens another post while the location's details are
 * loading, the location is still set in the first one.
 */
function useChangeLocation() {
  const { editingPostCid: cid, dispatch } = usePostModalContext();
  const readState = usePostModalReader();

  return async (placeId: string, lookup: Promise<FullLocation>) => {
    if (cid === null) return;
    dispatch(setPendingLocation(cid, placeId));
    // If the request fails, keep the post's previous location. The location's chip still shows it.
    const place = await lookup.catch(() => undefined);
    const post = readState().posts[cid];
    // Ignore this location if the user has since picked another one.
    if (post?.pendingLocationId !== placeId) return;
    if (!place) return void dispatch(setPendingLocation(cid));

    const { subject, location_name: oldName } = getDisplayedPost(post);
    if (oldName && subject === oldName) dispatch(setPostSubject(cid, place.name));
    // Dispatch this last, because it publishes a post that is waiting for its location.
    dispatch(setPostLocation(cid, place));
  };
}
