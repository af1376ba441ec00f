// In browsers, the video player extends a class that only this module defines.
import 'expo-modules-core';
import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';

import { getAnimationDuration } from '#/components/page/motion';
import { useEffectEvent } from '#/platform/useEffectEvent';

const END_DELAY_MS = 300;

interface Props {
  isPaused: boolean;
  onEnd: () => void;
}

const IntroVideo = ({ isPaused, onEnd }: Props) => {
  const player = useVideoPlayer(require('#/static/video/onboarding_intro.mp4'), (created) => {
    created.muted = true;
  });
  useEffect(() => {
    if (isPaused) player.pause();
    else player.play();
  }, [isPaused, player]);

  const finish = useEffectEvent(onEnd);
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const end = player.addListener('playToEnd', () => {
      timer = setTimeout(() => finish(), getAnimationDuration(END_DELAY_MS));
    });
    const failure = player.addListener('statusChange', ({ status }) => {
      if (status === 'error') finish();
    });
    return () => {
      clearTimeout(timer);
      end.remove();
      failure.remove();
    };
  }, [player]);

  return (
    <VideoView
      player={player}
      nativeControls={false}
      playsInline
      contentFit="cover"
      style={styles.film}
    />
  );
};

export default IntroVideo;

const styles = StyleSheet.create({
  film: { position: 'absolute', width: '100%', height: '100%' },
});
