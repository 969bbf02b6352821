import type { ReactNode } from 'react';
import { StyleSheet, Text } from 'react-native';
import { colors } from '#/ui/theme/colors';
import { CommonStyles } from '#/ui/theme/CommonStyles';
import { ProjectCard } from './ProjectCard';
import type { BasicProject } from './rows';

type Props = { project: BasicProject; onPress?: () => void; corner?: ReactNode };

/** The card of a customer's own project. */
export const BasicProjectCard = ({ project, onPress, corner }: Props) => (
  <ProjectCard
    id={project.id}
    name={project.name}
    capacity={project.capacity_kw}
    category={project.cus_type}
    otherCategory={colors.gray}
    stage={project.stages}
    address={project.address}
    onPress={onPress}
    corner={corner}
    footer={
      <Text style={[CommonStyles.small, styles.when]}>
        {project.proj_date} {project.proj_time}
      </Text>
    }
  />
);

const styles = StyleSheet.create({ when: { color: colors.textGray } });
