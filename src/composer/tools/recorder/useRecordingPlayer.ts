import { useAudioPlayer } from 'expo-audio';
import { useEffect, useEffectEvent } from 'react';
import type { FinishedRecording } from './createRecorder';

/** Plays the recording while `playing` is true, and reports the position. */
export function useRecordingPlayer(
  { recording, playing }: FinishedRecording,
  onChange: (changes: Partial<FinishedRecording>) => void,
) {
  const player = useAudioPlayer(recording.uri, { updateInterval: 250 });

  useEffect(() => {
    if (playing) player.play();
    else player.pause();
  }, [player, playing]);

  const handleStatus = useEffectEvent((time: number, isOver: boolean) => {
    if (!playing) return;
    if (!isOver) return onChange({ playbackTime: time });
    onChange({ playing: false, playbackTime: 0 });
    // Wait until the player has stopped before rewinding it.
    setTimeout(() => void player.seekTo(0, 0, 0));
  });
  useEffect(() => {
    const subscription = player.addListener('playbackStatusUpdate', (status) =>
      handleStatus(status.currentTime, status.didJustFinish),
    );
    return () => subscription.remove();
  }, [player]);

  return { seek: (seconds: number) => void player.seekTo(seconds) };
}
