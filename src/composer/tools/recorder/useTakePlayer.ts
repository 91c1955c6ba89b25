import { useAudioPlayer } from 'expo-audio';
import { useEffect, useEffectEvent } from 'react';
import type { Take } from './createRecorder';

/** Plays a take while it says so, and tells where it is. */
export function useTakePlayer(
  { recording, playing }: Take,
  onChange: (changes: Partial<Take>) => void,
) {
  const player = useAudioPlayer(recording.uri, { updateInterval: 250 });

  useEffect(() => {
    if (playing) player.play();
    else player.pause();
  }, [player, playing]);

  const follow = useEffectEvent((time: number, isOver: boolean) => {
    if (!playing) return;
    if (!isOver) return onChange({ playbackTime: time });
    onChange({ playing: false, playbackTime: 0 });
    // Not before it has come to rest.
    setTimeout(() => void player.seekTo(0, 0, 0));
  });
  useEffect(() => {
    const subscription = player.addListener('playbackStatusUpdate', (status) =>
      follow(status.currentTime, status.didJustFinish),
    );
    return () => subscription.remove();
  }, [player]);

  return { seek: (seconds: number) => void player.seekTo(seconds) };
}
