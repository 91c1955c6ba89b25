import { StyleSheet } from 'react-native';
import { ProcessedExpoImage } from '@/ui/images/ProcessedExpoImage';

type SurfaceBackgroundProps = { url: string; isBlurred?: boolean };

export const SurfaceBackground = ({ url, isBlurred = false }: SurfaceBackgroundProps) => (
  <ProcessedExpoImage
    source={{ uri: url }}
    processOptions={isBlurred ? blurred : sharp}
    style={StyleSheet.absoluteFill}
  />
);

const sharp = { preset: 'background' } as const;
const blurred = { ...sharp, effect: 'blur:10' };
