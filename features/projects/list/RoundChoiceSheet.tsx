import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { Tick } from '#/ui/choices/Tick';
import { Icon, type IconName } from '#/ui/controls/Icon';
import { CustomBottomSheet } from '#/ui/overlays/CustomBottomSheet';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';

export type RoundChoice = { text: string; icon?: IconName; chosen?: boolean; onPress: () => void };

type Props = { title: string; line: string; choices: RoundChoice[]; open: boolean; onClose: () => void };

/** A sheet of a few round buttons. It closes before it acts. */
export function RoundChoiceSheet({ title, line, choices, open, onClose }: Props) {
  return (
    <CustomBottomSheet isVisible={open} toggleModal={onClose} title={title}>
      <ScrollView contentContainerStyle={styles.content}>
        <Text style={[CommonStyles.categoryText, styles.line]}>{line}</Text>
        <View style={styles.choices}>
          {choices.map(({ text, icon, chosen, onPress }, index) => (
            <Pressable
              key={index}
              accessibilityRole="button"
              accessibilityLabel={text}
              aria-selected={chosen}
              onPress={() => {
                onClose();
                onPress();
              }}
              style={({ pressed }) => [styles.choice, pressed && styles.pressed]}
            >
              <View style={styles.circle}>
                {icon && <Icon name={icon} size={34} color={colors.white} />}
                {chosen && (
                  <View style={styles.tick}>
                    <Tick ticked />
                  </View>
                )}
              </View>
              <Text style={CommonStyles.categoryText}>{text}</Text>
            </Pressable>
          ))}
        </View>
      </ScrollView>
    </CustomBottomSheet>
  );
}

const styles = StyleSheet.create({
  content: { padding: 20, paddingBottom: 28, gap: 20 },
  line: { color: colors.textGray },
  choices: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', rowGap: 20 },
  choice: { width: '42%', alignItems: 'center', gap: 8 },
  pressed: { opacity: 0.7 },
  circle: {
    width: 76,
    height: 76,
    borderRadius: 38,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.primary,
  },
  tick: { position: 'absolute', top: -2, right: -2, borderRadius: 12, backgroundColor: colors.white },
});
