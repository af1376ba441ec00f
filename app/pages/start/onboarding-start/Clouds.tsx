import { memo } from 'react';
import { StyleSheet } from 'react-native';
import Svg, { Ellipse, G } from 'react-native-svg';

const Clouds = memo(() => (
  <Svg
    viewBox="0 0 390 844"
    preserveAspectRatio="xMidYMid meet"
    style={styles.clouds}
    pointerEvents="none"
  >
    <G fill="#FFFFFF" opacity={0.09}>
      <Ellipse cx={60} cy={180} rx={120} ry={22} />
      <Ellipse cx={110} cy={162} rx={60} ry={26} />
      <Ellipse cx={330} cy={330} rx={130} ry={24} />
      <Ellipse cx={290} cy={310} rx={62} ry={28} />
      <Ellipse cx={80} cy={500} rx={140} ry={26} />
      <Ellipse cx={140} cy={478} rx={70} ry={30} />
    </G>
  </Svg>
));

export default Clouds;

const styles = StyleSheet.create({
  clouds: { position: 'absolute', width: '100%', height: '100%', transform: [{ translateY: 150 }] },
});
