import { useState } from 'react';
import { type CanvasColorScheme, type DrawConfig, foregroundPen } from './drawMode';

export type DrawTools = ReturnType<typeof useDrawTools>;

export function useDrawTools() {
  const [colorScheme, setColorScheme] = useState<CanvasColorScheme>('light');
  const [drawConfig, setDrawConfig] = useState(foregroundPen);
  const [lastPen, setLastPen] = useState(foregroundPen);

  function changeDrawConfig(config: DrawConfig) {
    setDrawConfig(config);
    if (config.mode.type !== 'eraser') setLastPen(config);
  }
  return { colorScheme, setColorScheme, drawConfig, lastPen, changeDrawConfig };
}
