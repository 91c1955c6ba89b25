/*
 * Shows list rows, highlight lists, gallery items and the side bar, with short and overlong texts
 * and with loading skeletons. The sample rows are constants of the module, and the two examples
 * that need a selection are components of their own, so a press in one of them renders only that
 * example again. The vertical lists have their own scrolling turned off, since they stand in the
 * gallery's scroll view. Skeletons get their `progress` from the container around them, through a
 * function as its child.
 */
import { useState } from 'react';
import { Icon, type IconName } from '../icons/Icon';
import { DisclosureIndicator } from '../lists/DisclosureIndicator';
import { GalleryItem } from '../lists/GalleryItem';
import { ListItem } from '../lists/ListItem';
import { ListItemBackground } from '../lists/ListItemBackground';
import { PressableHighlightList } from '../lists/PressableHighlightList';
import { PressableHighlightListItem } from '../lists/PressableHighlightListItem';
import { QuarnelList } from '../lists/QuarnelList';
import { SideBarListItem } from '../lists/SideBarListItem';
import { Spacer } from '../lists/Spacer';
import { SkeletonContainer } from '../loading/Skeleton';
import { View } from '../primitives';
import { AppText } from '../text/AppText';
import { boardPicture, userPicture } from './ImageSections';
import { Section } from './Section';

/**
 * Gives an icon the background of a list item. It returns an element, so the result can be used
 * directly as leading or centre content.
 */
const glyph = (name: IconName) => (
  <ListItemBackground>
    <ListItem.Icon name={name} size={20} />
  </ListItemBackground>
);

/**
 * Declared outside the component, so the list gets the same array on each render. The rows cover
 * different forms of content: elements, a component passed by reference (`DisclosureIndicator`),
 * and a function of the pressed state. The last row has neither a subtitle nor trailing content.
 */
const rows = [
  {
    id: 'recents',
    listItemProps: {
      title: 'Recents',
      LeadingContent: glyph('recent-outline'),
      TrailingContent: DisclosureIndicator,
    },
  },
  {
    id: 'ann',
    listItemProps: {
      title: 'Ann Example',
      Subtitle: 'ann@corkel.test, and a subtitle that is too long for one line',
      LeadingContent: <ListItem.Image source={userPicture} />,
      TrailingContent: DisclosureIndicator,
    },
  },
  {
    id: 'board',
    listItemProps: {
      title: 'Field trip',
      // The function form lets the content follow the press: the star is filled while the row is
      // pressed and an outline otherwise.
      LeadingContent: (pressed: boolean) => (
        <Icon name={pressed ? 'star_filled' : 'star_outline'} size={32} />
      ),
    },
  },
];

/**
 * `QuarnelChoice` and `SideBar` can be declared further down because function declarations are
 * hoisted.
 */
export const ListSections = () => (
  <>
    <Section title="ListItem, Spacer">
      <View className="w-full max-w-[358px] gap-3">
        <ListItem title="One line" />
        <ListItem
          title="A board"
          Subtitle="With a subtitle"
          LeadingContent={<ListItem.Image source={boardPicture} bigCurve />}
          contentContainerClassName="ps-3"
          TrailingContent={<ListItem.Icon name="more_vertical" />}
        />
        <View className="flex-row-natural">
          <AppText variant="body-sm">Start</AppText>
          <Spacer multiplier={3} />
          <AppText variant="body-sm">12 points on</AppText>
          <Spacer />
          <AppText variant="body-sm">End</AppText>
        </View>
      </View>
    </Section>
    <Section title="PressableHighlightList">
      <View className="w-full max-w-[358px]">
        <PressableHighlightList data={rows} scrollEnabled={false} />
        <SkeletonContainer>
          {(progress) => <PressableHighlightListItem.Skeleton progress={progress} />}
        </SkeletonContainer>
      </View>
    </Section>
    <Section title="QuarnelList">
      <QuarnelChoice />
    </Section>
    <Section title="GalleryItem">
      <View className="w-full flex-row-natural flex-wrap gap-4">
        <GalleryItem
          source={boardPicture}
          title="A board whose title is so long that it takes more than the two lines it may have"
          Subtitle="Ann Example"
          accessibilityRole="button"
          onPressMore={() => {}}
          style={{ width: 229 }}
        />
        <GalleryItem
          source={boardPicture}
          title="Field trip"
          Subtitle="Ann Example"
          accessibilityRole="button"
          style={{ width: 229 }}
        />
        <SkeletonContainer>
          {(progress) => <GalleryItem.Skeleton progress={progress} width={229} />}
        </SkeletonContainer>
      </View>
    </Section>
    <Section title="SideBarListItem">
      <SideBar />
    </Section>
  </>
);

/**
 * A list with one checked row. `renderItem` returns the props of a row and not an element, and the
 * check mark is worked out from the index on each render.
 */
function QuarnelChoice() {
  // Index of the checked row. Pressing "Week 2" stores 1, so index 1 gets the check mark and
  // indexes 0 and 2 get undefined. Pressing the checked row again changes nothing.
  const [chosen, setChosen] = useState(0);
  return (
    <View className="w-full max-w-[358px]">
      <QuarnelList
        data={['Week 1', 'Week 2', 'A section whose title is too long for the one line of its row']}
        scrollEnabled={false}
        renderItem={({ item, index }) => ({
          title: item,
          accessory: index === chosen ? 'checkmark' : undefined,
        })}
        onPressItem={({ index }) => setChosen(index)}
      />
    </View>
  );
}

/**
 * A column of side bar items of which one is active, chosen by its title.
 */
function SideBar() {
  // Must equal one of the keys of `center`, or no item is shown as active at first.
  const [active, setActive] = useState('Home');
  // Each key serves as the title, the React key and the value compared with `active`, so renaming
  // one changes all three. `Object.entries` keeps the order in which they are written here, but
  // would move keys that look like whole numbers to the front.
  const center = {
    Home: glyph('corkels'),
    Ann: <SideBarListItem.Image source={userPicture} />,
    Search: <SideBarListItem.Icon name="search" />,
  };
  return (
    <View className="w-24 gap-5 py-4 bg-light-ui-200 dark:bg-dark-ui-200">
      {Object.entries(center).map(([title, CenterContent]) => (
        <SideBarListItem
          key={title}
          title={title}
          CenterContent={CenterContent}
          isActive={title === active}
          onPress={() => setActive(title)}
        />
      ))}
    </View>
  );
}
