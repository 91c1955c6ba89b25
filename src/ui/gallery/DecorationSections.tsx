import { useWindowDimensions, View } from 'react-native';
import { DottedBackground } from '../DottedBackground';
import { AppLoadingIndicator } from '../loading/AppLoadingIndicator';
import { BouncingCircles } from '../loading/BouncingCircles';
import { Honeycomb } from '../honeycomb/Honeycomb';
import { HexagonView } from '../honeycomb/HexagonView';
import { Icon } from '../icons/Icon';
import { IndicatorWrapper } from '../IndicatorWrapper';
import { LoadingProgressIndicator } from '../loading/LoadingProgressIndicator';
import { LoadingSpinner } from '../loading/LoadingSpinner';
import { Skeleton, SkeletonContainer } from '../loading/Skeleton';
import { AppText } from '../text/AppText';
import { Section } from './Section';

const Camera = () => <Icon name="camera" size={16} />;

function Tray() {
  const width = Math.min(useWindowDimensions().width - 32, 358);
  return (
    <Honeycomb
      hexagonWidth={32}
      renderWidth={width}
      progress={0.5}
      style={{ width, overflow: 'hidden' }}
    >
      <Honeycomb.Slot position={Honeycomb.position('center')} renderContent={Camera} />
      <Honeycomb.Slot
        position={Honeycomb.position('end')}
        color="#FFC706"
        accessibilityLabel="Cancel"
        onPress={() => {}}
      />
    </Honeycomb>
  );
}

export const DecorationSections = () => (
  <>
    <Section title="LoadingSpinner, LoadingProgressIndicator">
      <LoadingSpinner style={{ width: 46 }} color="gray" />
      {[0, 0.25, 0.7, 1].map((progress) => (
        <LoadingProgressIndicator key={progress} progress={progress} />
      ))}
    </Section>
    <Section title="AppLoadingIndicator, BouncingCircles, DottedBackground">
      <AppLoadingIndicator style={{ width: 48, height: 48 }} />
      <BouncingCircles color="dark" style={{ width: 48, height: 48, backgroundColor: '#AAA7B1' }} />
      <View style={{ width: 160, height: 80 }}>
        <DottedBackground />
      </View>
    </Section>
    <Section title="Skeleton">
      <SkeletonContainer>
        {(progress) => (
          <>
            <Skeleton progress={progress} style={{ width: 240, height: 16, borderRadius: 8 }} />
            <Skeleton
              progress={progress}
              style={{ width: 160, height: 16, borderRadius: 8, marginTop: 8 }}
            />
          </>
        )}
      </SkeletonContainer>
    </Section>
    <Section title="IndicatorWrapper">
      <IndicatorWrapper indicatorVisible>
        <AppText variant="heading-3">News</AppText>
      </IndicatorWrapper>
    </Section>
    <Section title="HexagonView, Honeycomb">
      <HexagonView style={{ height: 48 }} color="#078744" renderContent={Camera} />
      <Tray />
    </Section>
  </>
);
